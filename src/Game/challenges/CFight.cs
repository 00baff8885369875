/*
 * Plain data of one challenge fight; the modifier, fight info and reward list start as non-null
 * defaults.
 */
namespace Clankdown.Game;

/// <summary>One fight of a challenge.</summary>
public sealed partial class CFight
{
    public GameModifier m_gameModifier = new() { gameModifier = eGameModifiers.NONE };
    public StructFightInfo m_FightInfo = new();
    public eArena m_SArena;
    public int m_BatteryRequired;
    public List<CReward> m_rewards = [];
}
