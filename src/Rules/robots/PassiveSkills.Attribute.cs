namespace Clankdown.Rules;

public partial class PassiveSkills
{
    /// <summary>What a skill changes.</summary>
    public enum Attribute
    {
        None,
        Coins,
        Player_Take_Hit_Damage,
        Opponent_Take_Hit_Damage,
        Player_SP_Gain,
        Opponent_SP_Gain,
        Player_SP_Damage,
        Player_Damage,
        Opponent_Damage,
        Player_Health,
        Opponent_Health,
        Player_Team_Damage,
        Player_Team_Health,
        Opponent_Team_Damage,
        Opponent_Team_Health,
        Player_Unblockable_SP_1,
        Player_Unblockable_SP_2,
        Player_Unblockable_SP,
        Player_Team_SP_Points,
        Opponent_Team_SP_Points,
        Player_Revive,
        Player_Health_Gain,
        Opponent_Health_Gain,
        Player_Stop_Health_Gain,
        Opponent_Stop_Health_Gain,
        Player_SP_1_Filled,
        Player_SP_2_Filled,
        Player_SP_Points,
        Opponent_SP_Points,
        Player_Take_SP_Damage,
        Opponent_Take_SP_Damage,
        Player_Team_SP_Gain,
        Opponent_Team_SP_Gain,
        Player_Team_Health_Gain,
        Opponent_Team_Health_Gain,
        Max_Attributes,
    }
}
