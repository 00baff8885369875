namespace Clankdown.Game;

/// <summary>All buffs that there are cards of, in the order in which players see them.</summary>
static class Buffs
{
    public static readonly eBuffs[] All = [.. Enumerable.Range((int)eBuffs.SP_OVERKILL, eBuffs.THUG_WAYS - eBuffs.SP_OVERKILL + 1).Select(buff => (eBuffs)buff)];
}
