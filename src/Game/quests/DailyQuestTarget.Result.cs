namespace Clankdown.Game;

public partial class DailyQuestTarget
{
    /// <summary>How the fight has to end.</summary>
    public enum Result
    {
        None,
        Any,
        Win,
        Lose,
    }
}
