namespace Clankdown.Compatibility;

public static class ClearInstanceNames
{
    extension<T>(T) where T : class
    {
        /// <summary>Forgets what is loaded: the next use reads the files and the saved game again.</summary>
        public static void ClearInstance() => App.Forget<T>();
    }

    /// <summary>Does nothing: what is known of achievements lives as long as the game.</summary>
    extension(AchievementsController) { public static void ClearInstance() { } }
}
