namespace Clankdown.Game;

/// <content>Cards that come and go. A new one is saved together with all that it changes.</content>
public sealed partial class PlayerGameData
{
    public byte GetRobotCardQuantity(eRobotCardName robot) => Quantity(m_robotCards, (int)robot);
    public byte GetSupportCardQuantity(eSupportCardID card) => Quantity(m_supportCards, (int)card);
    public byte GetBuffCardQuantity(eBuffs buff) => Quantity(m_buffCards, (int)buff);
    public byte temp_GetBuffCardQuantity(eBuffs buff) => Quantity(temp_buffCards, (int)buff);

    public void IncreaseRobotCardByValue(eRobotCardName robot, int value)
    {
        using IDisposable one = Prefs.Together();
        Add(m_robotCards, (int)robot, value);
        m_noOfRobotCards++;
        SaveToPrefs();

        if (OwnedRobotCardNameList.Contains(robot))
        {
            Log.Debug($"you allready have {robot}in your list");
        }
        else
        {
            OwnedRobotCardNameList.Add(robot);
            UpdateRobotStatsOnByuingFromStore(robot);
            StatsData.Instance.AchievementRobotPurchased();
            HasNewRobot = true;
        }

        UpdateOwnedSynergyList(robot);
        ShareFirstCard(robot);
    }

    public void IncreaseSupportCardByValue(eSupportCardID card, int value)
    {
        using IDisposable one = Prefs.Together();
        Add(m_supportCards, (int)card, value);
        SaveToPrefs();

        if (OwnSupportCardNameList.Contains(card))
        {
            Log.Debug($"you allready have {card}in your list");
            return;
        }

        OwnSupportCardNameList.Add(card);
        StatsData.Instance.m_SupportCardCount = OwnSupportCardNameList.Count;
        StatsData.Instance.AchievementPowerCardPurchased();
        UpdateRobotStatsOnBuyingSupportCard(card);
    }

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

    // the buff selection works on a copy and leaves the saved counts alone until the fight starts

    public void CopyBuffArray() => temp_buffCards = [.. m_buffCards];
    public void temp_DecreaseBuffCardByValue(eBuffs buff, int value) => Add(temp_buffCards, (int)buff, -value);

    public void temp_IncreaseBuffCardByValue(eBuffs buff, int value)
    {
        Log.Debug($"len>>{temp_buffCards.Length} >>{buff} >>{(int)buff}");
        Add(temp_buffCards, (int)buff, value);
    }

    /// <summary>A robot that is new gets its card, with the help of all support cards that the player has for it.</summary>
    public void UpdateRobotStatsOnByuingFromStore(eRobotCardName robot)
    {
        if (Garage.Instance.Find(robot) != null)
            return;

        PlayerRobotCardInfo card = new(robot.ToString());
        foreach (eSupportCardID id in OwnSupportCardNameList)
            if (SupportCardInfo.Instance.GetSupportCardDetail(id) is { } help && help.AppliesTo(robot))
                card.UpdateRobotStats(help);
        card.SaveToPrefs();
        Garage.Instance.Robots[robot] = card;
    }

    /// <summary>A support card helps for good from the day the player gets it.</summary>
    public void UpdateRobotStatsOnBuyingSupportCard(eSupportCardID id)
    {
        if (SupportCardInfo.Instance.GetSupportCardDetail(id) is not { } help)
            return;

        foreach ((eRobotCardName robot, PlayerRobotCardInfo card) in Garage.Instance.Robots)
            if (help.AppliesTo(robot))
            {
                card.UpdateRobotStats(help);
                card.SaveToPrefs();
            }
    }

    void ShareFirstCard(eRobotCardName robot)
    {
        Log.Debug($"FB PlayerGameData : Story Sharing : FacebookLogin.IsAutherizeForPublish : {FacebookLogin.IsAutherizeForPublish}");
        if (FacebookLogin.IsAutherizeForPublish && GetRobotCardQuantity(robot) == 1)
            FacebookLogin.instance.FacebookStorySharing("unleash", "robot", $"{FacebookLogin.RobotPage}?name={robot}");
    }

    static byte Quantity(byte[] counts, int index) => (uint)index < counts.Length ? counts[index] : (byte)0;

    static void Add(byte[] counts, int index, int value)
    {
        if ((uint)index < counts.Length)
            counts[index] = (byte)Math.Clamp(counts[index] + value, byte.MinValue, byte.MaxValue);
    }
}
