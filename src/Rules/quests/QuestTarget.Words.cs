namespace Clankdown.Rules;

/// <content>The words that the text of an objective may use.</content>
public abstract partial class QuestTarget
{
    /// <summary>The deed that an objective asks for.</summary>
    public enum ToDo
    {
        None,
        Hit,
        Get_Hit,
        Block,
        Knock_Down,
        Get_Knock_Down,
        Knock_Down_All,
        Tag,
        QTE_SP,
        QTE_SP_Defence,
        QTE_SP_Damage,
        QTE_SP_1_Defence,
        QTE_SP_1_Damage,
        QTE_SP_2_Defence,
        QTE_SP_2_Damage,
        Win_Boss_Fight,
        Replay,
        Equip,
        Levelup,
        Rankup,
        Buy,
        Unlock_SP,
        Unlock_SP_All,
        Upgrade_SP,
        Upgrade_SP_All,
        Earn,
        Spend,
    }

    /// <summary>How a count is compared with its limit.</summary>
    public enum Signs
    {
        None,
        EqualsTo,
        GreaterThan,
        GreaterThanEqualsTo,
        LessThan,
        LessThanEqualsTo,
    }

    /// <summary>The required result of the fight.</summary>
    public enum Result
    {
        None,
        Any,
        Win,
        Lose,
    }

    /// <summary>Which attacks count.</summary>
    public enum Actions
    {
        None,
        Any,
        LP,
        HP,
        LP_HP,
        LP_Combo,
        HP_Combo,
        LP_HP_Combo,
        SP,
        SP_1,
        SP_2,
        SP_3,
        SP_All,
        LP_SP,
        HP_SP,
        MultipleActions,
    }

    /// <summary>Conditions for the robots.</summary>
    [Flags]
    public enum Properties
    {
        None = 0,
        rank_up = 1,
        upgrade = 2,
        synergy = 4,
        support_card = 8,
        boost = 16,
        first = 32,
        second = 64,
        third = 128,
        all = 256,
        ladderNo = 512,
        damage = 1024,
        health = 2048,
        sp_1 = 4096,
        sp_2 = 8192,
        sp_3 = 16384,
        level_up = 32768,
    }

    public static bool IsBitOn(Properties data, Properties bit) => (data & bit) != 0;
}
