namespace Clankdown.Rules;

/// <summary>What is in a product.</summary>
public sealed class StructPackInfo
{
    public ePackCardID packId = ePackCardID.None;
    public List<StructPackItem> m_objPackContentsList = [];

    public bool IsEmpty => m_objPackContentsList.Count == 0;

    public bool HasOwnedRobot => m_objPackContentsList.Exists(thing => thing.Gift is { Kind: eRewardTypes.RobotCard, IsNewRobot: false });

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
        eProductCategory.GOLD_POINTS => Gift.Read(eRewardTypes.GoldPoint, itemName, quantity),
        eProductCategory.DIGI_POINTS => Gift.Read(eRewardTypes.DigiPoint, itemName, quantity),
        eProductCategory.ENERGY => Gift.Read(eRewardTypes.EnergyCard, itemName, quantity),
        eProductCategory.ROBOT_CARD => Gift.Read(eRewardTypes.RobotCard, itemName, 1),
        eProductCategory.SUPPORT_CARD => Gift.Read(eRewardTypes.SupportCard, itemName, 1),
        eProductCategory.BUFF => Gift.Read(eRewardTypes.Buff, itemName, quantity),
        _ => new(eRewardTypes.None),
    };

    public override string ToString() => $"categoryName {categoryName} itemName {itemName} quantity {quantity} \n";
}
