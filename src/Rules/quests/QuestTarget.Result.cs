namespace Clankdown.Rules;

public partial class QuestTarget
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
