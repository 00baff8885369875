namespace Clankdown.Game;

/// <summary>The buffs that there are cards of, in the order in which players see them: that of their table.</summary>
static class Buffs
{
    /// <summary>All buffs that are cards; one buff of the table is only given away.</summary>
    public static IEnumerable<eBuffs> All => BuffSystem.Instance.BuffInfoList.Keys.Where(buff => buff != eBuffs.FREE_BUFF);
}
