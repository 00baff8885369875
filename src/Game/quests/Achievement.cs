namespace Clankdown.Game;

/// <summary>An achievement and how far it is.</summary>
public sealed partial class Achievement
{
    /// <summary>An achievement reached a new level.</summary>
    public static ref Action<ACHIEVEMENTS>? missionAccomplished => ref App.State<Events>().Accomplished;

    sealed class Events
    {
        public Action<ACHIEVEMENTS>? Accomplished;
    }
}
