namespace Clankdown.Online;

/// <summary>Messages from the rules to the player. The display, if there is one, shows them.</summary>
public static class Notices
{
    sealed class Data
    {
        public Action<string, float>? Toast;
        public Action<string>? Answer;
        public Func<string?>? Screen;
    }

    /// <summary>Shows a text for some seconds (a toast).</summary>
    public static ref Action<string, float>? Toast => ref App.State<Data>().Toast;

    /// <summary>Answers a press at once, over everything else.</summary>
    public static ref Action<string>? Answer => ref App.State<Data>().Answer;

    /// <summary>Returns which screen of the menu is open; null without a menu.</summary>
    public static ref Func<string?>? Screen => ref App.State<Data>().Screen;
}
