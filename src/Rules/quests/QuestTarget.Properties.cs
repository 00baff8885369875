/*
 * Gives each robot condition its own bit, so that one value can hold several: synergy with all is
 * 4 + 256 = 260. A new member needs the next unused power of two.
 */
namespace Clankdown.Rules;

public partial class QuestTarget
{
    /// <summary>Conditions of an objective for its robots.</summary>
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
}
