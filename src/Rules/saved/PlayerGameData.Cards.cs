namespace Clankdown.Rules;

/// <content>How many of each card the player has. PlayerGameData.NewCards.cs handles what else a new card changes.</content>
public sealed partial class PlayerGameData
{
    public byte GetRobotCardQuantity(eRobotCardName robot) => Quantity(m_robotCards, (int)robot);
    public byte GetSupportCardQuantity(eSupportCardID card) => Quantity(m_supportCards, (int)card);
    public byte GetBuffCardQuantity(eBuffs buff) => Quantity(m_buffCards, (int)buff);

    public void IncreaseBuffCardByValue(eBuffs buff, int value)
    {
        Log.Debug($"len>>{m_buffCards.Length} >>{buff} >>{(int)buff}");
        Add(m_buffCards, (int)buff, value);
        SaveToPrefs();
    }

    public void DecreaseRobotCardByValue(eRobotCardName robot, int value)
    {
        Add(m_robotCards, (int)robot, -value);
        SaveToPrefs();
    }

    public void DecreaseSupportCardByValue(eSupportCardID card, int value)
    {
        Add(m_supportCards, (int)card, -value);
        SaveToPrefs();
    }

    public void DecreaseBuffCardByValue(eBuffs buff, int value)
    {
        Add(m_buffCards, (int)buff, -value);
        SaveToPrefs();
    }

    static byte Quantity(byte[] counts, int index) => (uint)index < counts.Length ? counts[index] : (byte)0;

    internal static void Add(byte[] counts, int index, int value)
    {
        if ((uint)index < counts.Length)
            counts[index] = (byte)Math.Clamp(counts[index] + value, byte.MinValue, byte.MaxValue);
    }
}
