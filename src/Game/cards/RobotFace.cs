namespace Clankdown.Game;

/// <summary>
/// What stands on the card of a robot, small or large. Whatever is null stays hidden.
/// <code>
/// CardMaker.RobotCard(RobotFace.ForSale(robot), grid);
/// </code>
/// </summary>
public sealed record RobotFace(eRobotCardName Robot, eRobotCardTypes Grade, APS Strength, eCardType Type)
{
    public int? Level { get; init; }

    /// <summary>The number on the star.</summary>
    public int? Promotions { get; init; }

    /// <summary>The player's robot, whose battery the card shows. An arrow tells that it can be promoted.</summary>
    public PlayerRobotCardInfo? Owned { get; init; }

    public CardPrice? Price { get; init; }

    /// <summary>Says "owned" in place of a price.</summary>
    public bool SaysOwned { get; init; }

    /// <summary>Shows neither a name nor numbers.</summary>
    public bool IsOnlyPicture { get; init; }

    /// <summary>A robot that the player has not won yet: the card shows its shadow, and no strength.</summary>
    public bool IsSecret { get; init; }

    /// <summary>A rival of which the card only shows the level and promotions.</summary>
    public bool IsHidden { get; init; }

    /// <summary>A new robot, as in a message.</summary>
    public static RobotFace Plain(eRobotCardName robot) => New(robot, eCardType.POPUP);

    /// <summary>A robot that the player owns. In the team, it is as strong as the team's synergy makes it.</summary>
    public static RobotFace Own(PlayerRobotCardInfo robot) => Alone(robot) with { Strength = Saved.Game.Team.StrengthOf(robot) };

    public static RobotFace Own(eRobotCardName robot) => Own(Saved.Game.Robots[robot]);

    /// <summary>The same without the synergy.</summary>
    public static RobotFace Alone(PlayerRobotCardInfo robot) => new(robot.m_eRobotName, robot.RobotCardType, robot.CurrentAPS, eCardType.Collection)
    {
        Owned = robot,
        Level = robot.CurrentLevel,
        Promotions = robot.ExtraCards > 0 || robot.RobotRank > eRobotRanks.Normal ? (int)robot.RobotRank : null,
    };

    /// <summary>A robot in the shop.</summary>
    public static RobotFace ForSale(eRobotCardName robot)
    {
        bool isSecret = RobotVisibility.IsSecret(robot);
        return New(robot, eCardType.Basic) with
        {
            IsSecret = isSecret,
            Price = isSecret || RobotVisibility.IsGift(robot) ? CardPrice.Free : CardPrice.ToBuy(ShopData.Find(robot)),
        };
    }

    /// <summary>Spare copies, which the player can sell.</summary>
    public static RobotFace Spare(eRobotCardName robot) =>
        New(robot, eCardType.Sell) with { Price = CardPrice.ToSell(ShopData.Find(robot), robot.Copies) };

    /// <summary>A robot of a synergy: owned, or with its price.</summary>
    public static RobotFace Partner(eRobotCardName robot)
    {
        bool isOwned = robot.IsOwned;
        RobotFace face = New(robot, eCardType.SYNERGY);
        return face with
        {
            Strength = robot.Card?.CurrentAPS ?? face.Strength,
            Level = null,
            SaysOwned = isOwned,
            Price = isOwned ? null : CardPrice.ToBuy(ShopData.Find(robot)),
        };
    }

    /// <summary>A rival, perhaps still a hidden one.</summary>
    public static RobotFace Rival(RobotCardInfo robot, bool isHidden) => new(robot.m_eRobotName, robot.RobotCardType, robot.CurrentAPS, eCardType.Opponent)
    {
        IsHidden = isHidden,
        Level = robot.CurrentLevel,
        Promotions = robot.RobotRank > eRobotRanks.Normal ? (int)robot.RobotRank : null,
    };

    static RobotFace New(eRobotCardName robot, eCardType type)
    {
        StructRobotBasicInfo info = robot.Info;
        return new(robot, info.cardType, new(info.health, info.damage), type) { Level = 1 };
    }
}
