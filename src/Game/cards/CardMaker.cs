namespace Clankdown.Game;

/// <summary>Creates cards of every kind (a factory).</summary>
public static class CardMaker
{
    public static RobotCardHandler RobotCard(RobotFace face, Node? parent) =>
        MakeCard<RobotCardHandler>("screens/parts/RobotCard", $"{face.Robot}", parent, card => card.SetCard(face));

    public static BigRobotCardHandler BigRobotCard(RobotFace face, Node? parent) =>
        MakeCard<BigRobotCardHandler>("screens/parts/RobotCard_Big", $"{face.Robot}", parent, card => card.SetCard(face));

    /// <summary>A rival's card; it cannot be touched.</summary>
    public static RobotCardHandler RivalCard(RobotCardInfo rival, Node? parent, bool isHidden)
    {
        RobotCardHandler card = RobotCard(RobotFace.Rival(rival, isHidden), parent);
        card.Untouchable();
        return card;
    }

    public static SupportCardHandler? SupportCard(eSupportCardID id, Node? parent, CardPrice? price = null) =>
        id.Info is { } info
            ? MakeCard<SupportCardHandler>("screens/parts/SupportCard", $"{id}", parent, card => card.SetCard(info, price))
            : null;

    public static SupportCardHandler? SupportCardIcon(eSupportCardID id, Node? parent) =>
        id.Info is { } info
            ? MakeCard<SupportCardHandler>("screens/parts/SupportCardIcon", $"{id}", parent, card => card.SetCardIcon(info))
            : null;

    /// <summary>The kinds of support that a robot has before a fight.</summary>
    public static PrefightSupportCardHandler PrefightSupportCard(RobotCardInfo robot, Node? parent) =>
        MakeCard<PrefightSupportCardHandler>("screens/parts/PrefightSupportCard", $"S_{robot.RobotCardType}", parent, card => card.SetCard(robot));

    /// <param name="face">What the card of each robot shows.</param>
    /// <param name="first">The robot to show first, if it is one of them.</param>
    public static SynergyPackHandler? SynergyPack(ePassiveSkills skill, Node? parent,
        Func<eRobotCardName, RobotFace> face, eRobotCardName first = eRobotCardName.none, bool isForSale = false) =>
        skill.Info is { } info
            ? MakeCard<SynergyPackHandler>("screens/parts/synergy_pack", $"{skill}", parent, card => card.SetCard(info, face, first, isForSale))
            : null;

    public static BuffCardHandler? BuffCard(eBuffs buff, Node? parent, CardPrice? price = null, bool hasCount = false) =>
        buff.Info is { } info
            ? MakeCard<BuffCardHandler>("screens/parts/BuffCard", $"{buff}", parent, card => card.SetCard(info, price, hasCount))
            : null;

    public static PackCardHandler PackCard(ePackCardID pack, Node? parent, CardPrice? price = null, bool isPromotional = false) =>
        MakeCard<PackCardHandler>("screens/parts/PackCard", $"{pack}", parent, card => card.SetCard(pack, price, isPromotional));

    /// <summary>Creates the card that shows a reward. Only robots can be reached with the arrow keys, which scroll a long row to them.</summary>
    public static Node? MakeCard(this Gift gift, Node parent) => gift.Kind switch
    {
        eRewardTypes.RobotCard => RobotCard(RobotFace.Plain(gift.Robot), parent).Node,
        eRewardTypes.SupportCard => SupportCard(gift.SupportCard, parent).Untouchable()?.Node,
        eRewardTypes.Buff => BuffCard(gift.Buff, parent).Untouchable()?.Node,
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => PointsCard.Make(gift.Kind, gift.Amount, parent),
        _ => null,
    };

    /// <summary>Adds an empty item at the end of a grid.</summary>
    public static Node EmptyCard(Node? parent) => Make("screens/parts/EmptyCard", "empty_card", parent);

    public static Node GetMoreCard(string title, Node? parent)
    {
        Node card = Make("screens/parts/GetMoreCard", "get_more_card", parent);
        card.Find<Label>("card_title").Text = title;
        return card;
    }

    /// <summary>Makes a card a mere picture, which cannot be pressed.</summary>
    public static T? Untouchable<T>(this T? card) where T : Component
    {
        card?.Node.Get<HitBox>()?.Size = default;
        return card;
    }

    static T MakeCard<T>(string template, string name, Node? parent, Action<T> fill) where T : Component, new()
    {
        T card = Make(template, name, parent).Add<T>();
        fill(card);
        return card;
    }

    static Node Make(string template, string name, Node? parent)
    {
        Node card = Content.MakePart(template, parent);
        card.Name = name;
        return card;
    }
}
