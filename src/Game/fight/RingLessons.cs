namespace Clankdown.Game;

/// <summary>What the tutorial of the first fight needs in the ring.</summary>
public static class RingLessons
{
    /// <summary>
    /// In metres. The task covers part of the ring: the camera looks higher and stands farther back, so that heads stay visible, also of robots that jump.
    /// </summary>
    const float CameraUp = 0.2f, CameraBack = 0.7f;

    extension(FtueController lessons)
    {
        /// <summary>A fight begins.</summary>
        public void SetInGameController(InGameController? fight)
        {
            lessons.EnterRing(() => fight?.m_objHUDScreen?.IntroducePlayers(), () => fight?.m_objHUDScreen?.IntroduceSpBar(),
                () => fight?.m_objHUDScreen?.FullSections ?? 0);
            lessons.m_FtueIngame?.Came = MakeRoom;
        }
    }

    static void MakeRoom()
    {
        if (GameCamera.InScene is not { } camera)
            return;

        camera.yOffset += CameraUp;
        camera.rMin += CameraBack;
    }
}
