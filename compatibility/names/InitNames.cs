namespace Clankdown.Compatibility;

/// <summary>Older versions started the parts of the game one by one. Now each is made when it is first used.</summary>
public static class InitNames
{
    extension<T>(T) where T : class, new()
    {
        public static T Init() => App.State<T>();
    }
}
