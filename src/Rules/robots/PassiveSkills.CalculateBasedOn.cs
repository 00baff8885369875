namespace Clankdown.Rules;

public partial class PassiveSkills
{
    /// <summary>The value to which a skill's percentage refers.</summary>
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
