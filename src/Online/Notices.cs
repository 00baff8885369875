namespace Clankdown.Online;

/// <summary>Messages from the rules to the player. The display, if there is one, shows them.</summary>
public static class Notices
{
    sealed class Data
    {
        public Action<string, float>? Toast;
        public Func<string?>? Screen;
    }

    /// <summary>Shows a text for some seconds (a toast).</summary>
    public static ref Action<string, float>? Toast => ref App.State<Data>().Toast;

    /// <summary>Returns which screen of the menu is open; null without a menu.</summary>
    public static ref Func<string?>? Screen => ref App.State<Data>().Screen;
}
