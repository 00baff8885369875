namespace Clankdown.Game;

/// <summary>What the lessons of the first fight ask of the ring.</summary>
public static class RingLessons
{
    /// <summary>
    /// In metres. The task lies over the ring: its camera looks higher and stands back, so that heads stay free of it, also of robots that jump.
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
