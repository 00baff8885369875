namespace Clankdown.Game;

/// <summary>All buffs, and those chosen for the fight.</summary>
public sealed partial class BuffSystem : Component
{
    public Dictionary<eBuffs, Buff> BuffInfoList = [];

    public static BuffSystem instance => One<BuffSystem>("BuffSystem", survives: true);
}
