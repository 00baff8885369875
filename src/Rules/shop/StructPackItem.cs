namespace Clankdown.Rules;

/// <summary>One thing in a pack.</summary>
public sealed class StructPackItem
{
    public eProductCategory categoryName = eProductCategory.NONE;
    public string itemName = "";
    public int quantity = 1;

    /// <summary>Robots and support cards come one by one, whatever the quantity is.</summary>
    internal Gift Gift => categoryName switch
    {
        eProductCategory.GOLD_POINTS => new(eRewardTypes.GoldPoint, Amount: quantity),
        eProductCategory.DIGI_POINTS => new(eRewardTypes.DigiPoint, Amount: quantity),
        eProductCategory.ENERGY => new(eRewardTypes.EnergyCard, Amount: quantity),
        eProductCategory.ROBOT_CARD => new(eRewardTypes.RobotCard, Robot: Strings.ParseEnum(eRobotCardName.none, itemName)),
        eProductCategory.SUPPORT_CARD => new(eRewardTypes.SupportCard, SupportCard: Strings.ParseEnum(eSupportCardID.None, itemName)),
        eProductCategory.BUFF => new(eRewardTypes.Buff, Buff: Strings.ParseEnum(eBuffs.NONE, itemName), Amount: quantity),
        _ => default,
    };

    public override string ToString() => $"categoryName {categoryName} itemName {itemName} quantity {quantity} \n";
}
