namespace Clankdown.Rules;

public partial class PassiveSkills
{
    /// <summary>Who has the skill: each listed robot on its own, or a team which has them all.</summary>
    public enum AppliedOn
    {
        None,
        Player,
        Player_Team,
    }
}
