namespace Clankdown.Rules;

public partial class PassiveSkills
{
    /// <summary>What triggers a skill.</summary>
    public enum AttributeTrigger
    {
        None,
        Always,
        Player_Knockdown,
        Opponent_Knockdown,
        Player_Block,
        Opponent_Block,
        Player_SP,
        Opponent_SP,
        Player_LP_HP,
        Opponent_LP_HP,
        Player_LP,
        Opponent_LP,
        Player_HP,
        Opponent_HP,
        Player_LP_Combo,
        Opponent_LP_Combo,
        Player_HP_Combo,
        Opponent_HP_Combo,
        Player_Combos_SP,
        Opponent_Combos_SP,
        Player_Tag_Out,
        Opponent_Tag_Out,
        Player_SP_1,
        Player_Team_Member_Knockdown,
        Player_Health_Percentage,
        Opponent_Health_Percentage,
        Player_LP_HP_Combo,
        Opponent_LP_HP_Combo,
        Opponent_Team_Member_Knockdown,
        Player_SP_2,
        Player_SP_3,
        Player_SP_1_QTE_END,
        Player_SP_2_QTE_END,
        Player_SP_1_SP_2_QTE_END,
        Max_AttributeTriggers,
    }
}
