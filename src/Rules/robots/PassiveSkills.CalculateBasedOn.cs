namespace Clankdown.Rules;

public partial class PassiveSkills
{
    /// <summary>The value that a skill's percentage is taken of.</summary>
    public enum CalculateBasedOn
    {
        None,
        Initial,
        Current,
        Ingame,
        Max,
        Min,
    }
}
