namespace Clankdown.Rules;

/// <summary>What is in a product.</summary>
public sealed class StructPackInfo
{
    public ePackCardID packId = ePackCardID.None;
    public List<StructPackItem> m_objPackContentsList = [];

    public bool IsEmpty => m_objPackContentsList.Count == 0;

    /// <summary>Gives all of it to the player. False if there was nothing to give.</summary>
    public bool Give(eProcessType process)
    {
        using IDisposable one = Prefs.Together();
        foreach (StructPackItem thing in m_objPackContentsList)
            thing.Gift.Give(process);
        return !IsEmpty;
    }

    public override string ToString() => $"packId {packId} \n{string.Concat(m_objPackContentsList)}";
}

/// <summary>One thing in it.</summary>
public sealed class StructPackItem
{
    public eProductCategory categoryName = eProductCategory.NONE;
    public string itemName = "";
    public int quantity = 1;

    /// <summary>Robots and support cards come one by one, whatever the quantity is.</summary>
    public Gift Gift => categoryName switch
    {
        eProductCategory.GOLD_POINTS => new(eRewardTypes.GoldPoint, Amount: quantity),
        eProductCategory.DIGI_POINTS => new(eRewardTypes.DigiPoint, Amount: quantity),
        eProductCategory.ENERGY => new(eRewardTypes.EnergyCard, Amount: quantity),
        eProductCategory.ROBOT_CARD => new(eRewardTypes.RobotCard, Robot: Strings.FindMember<eRobotCardName>(itemName) ?? eRobotCardName.none),
        eProductCategory.SUPPORT_CARD => new(eRewardTypes.SupportCard, SupportCard: Strings.FindMember<eSupportCardID>(itemName) ?? eSupportCardID.None),
        eProductCategory.BUFF => new(eRewardTypes.Buff, Buff: Strings.FindMember<eBuffs>(itemName) ?? eBuffs.NONE, Amount: quantity),
        _ => new(eRewardTypes.None),
    };

    public override string ToString() => $"categoryName {categoryName} itemName {itemName} quantity {quantity} \n";
}
