namespace Clankdown.Compatibility;

/// <summary>Older versions started the parts of the game one by one. Now each is made when it is first used.</summary>
public static class InitNames
{
    extension<T>(T) where T : class, new()
    {
        public static T Init() => App.State<T>();
    }
}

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
