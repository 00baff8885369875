namespace Clankdown.Compatibility;

/// <summary>What the picture could be asked as well, and nobody asks.</summary>
public static class PictureNames
{
    extension(PostProcessing it)
    {
        public void OnResume() => it.m_bIsPaused = false;

        public void OnPause() => it.m_bIsPaused = true;
    }

    extension(SceneColorController)
    {
        public static bool IsNearlyEqual(float a, float b, float tolerance) => MathF.Abs(a - b) < tolerance;
    }
}
