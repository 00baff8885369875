using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>What the player is asked to buy.</summary>
/// <param name="Price">What it costs. Some offers differ from the catalogue.</param>
/// <param name="Robot">Whose special it is for, or which would be promoted.</param>
/// <param name="IsOneTime">Whether it is the robot that the player has borrowed for an exhibition. It is offered only once.</param>
public sealed record Offer(ShopItemData Item, Price Price, PlayerRobotCardInfo? Robot = null, bool IsOneTime = false)
{
    /// <summary>An offer at the price in the catalogue.</summary>
    public Offer(ShopItemData item, PlayerRobotCardInfo? robot = null) : this(item, Price.Of(item), robot) { }

    public static readonly ePurchaseType[] Currencies = [ePurchaseType.GOLD_POINTS, ePurchaseType.DIGI_POINTS];

    /// <summary>The part of a synergy that the player lacks; null: all that is in the product.</summary>
    public StructPackInfo? Part { get; init; }

    /// <summary>Whether the robot's card is used up at once, for its promotion.</summary>
    public bool IsPromotion => Item.Gift.Kind == eRewardTypes.RobotCard && Robot != null;

    /// <summary>The place of the reels that pay for it; null if none do.</summary>
    public string? Reel => Item.Gift.Kind switch
    {
        eRewardTypes.SupportCard => Reels.SupportCard,
        eRewardTypes.Buff => Reels.Buff,
        _ => null,
    };

    /// <summary>How the player may pay: in each currency that has a price. What is worth no more than a reel may pay is also sold for a reel.</summary>
    public ePurchaseType[] WaysToPay
    {
        get
        {
            ePurchaseType[] ways = [.. Currencies.Where(way => Price.In(way).Full > 0)];
            bool isFree = ways.Length == Currencies.Length && Reel is { } reel && Reels.AreOffered(reel) && FreeOffers.IsAllowed(eRewardTypes.DigiPoint, Price.Digi.ToPay);
            return isFree ? [.. ways, ePurchaseType.FREE] : ways;
        }
    }

    /// <summary>Digi points are earned in every fight, gold points are rare, and a reel takes time.</summary>
    public ePurchaseType BestWay =>
        CanPay(ePurchaseType.DIGI_POINTS) ? ePurchaseType.DIGI_POINTS
        : CanPay(ePurchaseType.GOLD_POINTS) ? ePurchaseType.GOLD_POINTS
        : ePurchaseType.FREE;

    public bool CanPay(ePurchaseType way) => Price.In(way).ToPay > 0 && !Price.IsShort(way);
}
