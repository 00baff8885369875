namespace Clankdown.Rules;

/// <summary>What this layer needs from the menu, which it cannot call itself. The menu sets both when it opens.</summary>
public static class Notices
{
    /// <summary>Shows a text, given by its key, over everything else.</summary>
    public static ref Action<string>? Tell => ref App.State<Data>().Tell;

    public static ref Func<bool>? IsMenuOpen => ref App.State<Data>().IsMenuOpen;

    sealed class Data
    {
        public Action<string>? Tell;
        public Func<bool>? IsMenuOpen;
    }
}
