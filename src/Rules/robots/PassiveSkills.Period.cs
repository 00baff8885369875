namespace Clankdown.Rules;

public partial class PassiveSkills
{
    /// <summary>How often and how long a skill works once it is triggered.</summary>
    public enum Period
    {
        None,
        Permanent,
        Count,
        Time,
        Time_Interval,
        Random,
        Once,
        Random_Once,
        Time_Once,
        Time_On_Player_Hit,
        Time_On_Opponent_Hit,
        Time_Interval_On_Player_Hit,
        Time_Interval_On_Opponent_Hit,
        Time_Once_On_Player_Hit,
        Time_Once_On_Opponent_Hit,
    }
}
