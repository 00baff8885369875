namespace Clankdown.Rules;

public partial class PassiveSkills
{
    /// <summary>Whose skill it is: each listed robot's own, or that of a team which has them all.</summary>
    public enum AppliedOn
    {
        None,
        Player,
        Player_Team,
    }
}
