namespace Clankdown.Rules;

public partial class QuestTarget
{
    /// <summary>The required result of the fight.</summary>
    public enum Result
    {
        None,
        Any,
        Win,
        Lose,
    }
}
