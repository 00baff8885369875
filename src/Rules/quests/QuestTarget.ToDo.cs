/*
 * Lists the deeds an objective can ask for, with the fight deeds first and the menu deeds after
 * them.
 */
namespace Clankdown.Rules;

public partial class QuestTarget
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
        /// <summary>
        /// QuestTarget.IsOfMenu tests deed &gt;= Equip, so menu deeds must stand from here on and
        /// fight deeds before.
        /// </summary>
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
}
