namespace Clankdown.Online;

/// <summary>Messages from the rules to the player. The display, if there is one, shows them.</summary>
public static class Notices
{
    sealed class Data
    {
        public Action<string, string>? Window;
        public Action<string, float>? Toast;
        public Action<string>? Earned;
        public Func<string?>? Screen;
    }

    /// <summary>Shows a pop-up that the player has to close: the key of its title, and a text.</summary>
    public static ref Action<string, string>? Window => ref App.State<Data>().Window;

    /// <summary>Shows a text for some seconds (a toast).</summary>
    public static ref Action<string, float>? Toast => ref App.State<Data>().Toast;

    /// <summary>Shows that an achievement has been earned, by its title.</summary>
    public static ref Action<string>? Earned => ref App.State<Data>().Earned;

    /// <summary>Returns which screen of the menu is open; null without a menu.</summary>
    public static ref Func<string?>? Screen => ref App.State<Data>().Screen;
}
