using System.Numerics;

namespace Clankdown.Game;

/// <summary>Creates cards of every kind (a factory). Grids sort them by their names.</summary>
public static class CardMaker
{
    public static RobotCardHandler? OwnRobotCard(eRobotCardName robot, Node? parent, eCardType cardType)
    {
        Log.Debug($"InstantiateOwnRobotCard>>{robot}");
        if (Garage.Instance.Find(robot) is { } info)
            return MakeCard<RobotCardHandler>("Prefabs/Robotcard", robot.ToString(), parent, card => card.SetCard(info, cardType));

        Log.Debug("playerRobotInfo is null");
        return null;
    }

    public static RobotCardHandler? BasicRobotCard(eRobotCardName robot, Node? parent, eCardType cardType, bool onlyRobotImage = false)
    {
        if (RobotCatalogue.Instance.Find(robot) is not { } info)
            return null;

        return MakeCard<RobotCardHandler>("Prefabs/Robotcard", robot.ToString(), parent, card =>
        {
            if (cardType == eCardType.POPUP)
                card.SetPopupCard(info, onlyRobotImage);
            else if (cardType == eCardType.SYNERGY)
                card.SetSynergyCard(info);
            else
                card.SetCard(info, cardType);
        });
    }

    /// <summary>A rival's card; it cannot be touched.</summary>
    public static RobotCardHandler? OpponentRobotCard(RobotCardInfo info, Node? parent, eCardType cardType, bool isHidden) =>
        MakeCard<RobotCardHandler>("Prefabs/Robotcard", info.m_eRobotName.ToString(), parent, card =>
        {
            card.SetCard(info, cardType, isHidden);
            card.Node.Get<HitBox>()?.Size = Vector2.Zero;
        });

    public static SupportCardHandler? SupportCard(eSupportCardID id, Node? parent, eCardType cardType) =>
        SupportCardInfo.Instance.GetSupportCardDetail(id) is { } info
            ? MakeCard<SupportCardHandler>("Prefabs/SupportCard", id.ToString(), parent, card => card.SetCard(info, cardType))
            : null;

    public static SupportCardHandler? SupportCardIcon(eSupportCardID id, Node? parent) =>
        SupportCardInfo.Instance.GetSupportCardDetail(id) is { } info
            ? MakeCard<SupportCardHandler>("Prefabs/SupportCardIcon", id.ToString(), parent, card => card.SetCardIcon(info))
            : null;

    public static SynergyPackHandler? SynergyPack(ePassiveSkills skill, Node? parent,
        eCardType cardType, eRobotCardName referenceRobot = eRobotCardName.none) =>
        PassiveSkills.Instance.GetSkillInfo(skill) is { } info
            ? MakeCard<SynergyPackHandler>("Prefabs/synergy_pack", skill.ToString(), parent, card => card.SetCard(info, cardType, referenceRobot))
            : null;

    public static BuffCardHandler? BuffCard(eBuffs buff, Node? parent, eCardType cardType) =>
        BuffSystem.Instance.BuffInfoList.GetValueOrDefault(buff) is { } info
            ? MakeCard<BuffCardHandler>("Prefabs/BuffCard", buff.ToString(), parent, card => card.SetCard(info, cardType))
            : null;

    public static PackCardHandler? PackCard(ePackCardID pack, Node? parent, eCardType cardType, bool isPromotional = false) =>
        MakeCard<PackCardHandler>("Prefabs/PackCard", pack.ToString(), parent, card => card.SetCard(pack, cardType, isPromotional));

    public static BigRobotCardHandler? BigRobotCard(eRobotCardName robot, Node? parent, eCardType cardType) =>
        Garage.Instance.Find(robot) is { } info
            ? MakeCard<BigRobotCardHandler>("Prefabs/RobotCard_Big", robot.ToString(), parent, card => card.SetCard(info, cardType))
            : null;

    /// <summary>The big card of a robot that the player may not own.</summary>
    public static BigRobotCardHandler? BasicBigRobotCard(eRobotCardName robot, Node? parent) =>
        RobotCatalogue.Instance.Find(robot) is { } info
            ? MakeCard<BigRobotCardHandler>("Prefabs/RobotCard_Big", robot.ToString(), parent, card => card.SetCard(info))
            : null;

    public static PrefightSupportCardHandler? PrefightSupportCard(StructPrefightSupportCard info, Node? parent, eCardType cardType) =>
        MakeCard<PrefightSupportCardHandler>("Prefabs/PrefightSupportCard", $"S_{info.cardType}", parent, card => card.SetCard(info, cardType));

    /// <summary>Adds an empty item at the end of a grid.</summary>
    public static Node? EmptyCard(Node? parent) => Place("Prefabs/EmptyCard", "zzemptycard", parent);

    public static Node? GetMoreCard(string title, Node? parent)
    {
        Node? card = Place("Prefabs/GetMoreCard", "zygetmorecard", parent);
        card?.Find<Label>("Center/card_title").Text = title;
        return card;
    }

    public static void ShowPrice(Node? card, bool isVisible) => card?.Search("price_value")?.On = isVisible;

    static T? MakeCard<T>(string template, string name, Node? parent, Action<T> fill) where T : Component, new()
    {
        T? card = Place(template, name, parent)?.GetOrAdd<T>();
        if (card != null)
            fill(card);
        return card;
    }

    static Node? Place(string template, string name, Node? parent)
    {
        if (Content.Make(template, parent) is not { } card)
            return null;

        card.Name = name;
        card.Position = Vector3.Zero;
        card.Scale = Vector3.One;
        card.Rotation = Quaternion.Identity;
        return card;
    }
}

/// <summary>Where a card is used, which decides its layout.</summary>
public enum eCardType
{
    None = -1,

    /// <summary>In the shop, with its price.</summary>
    Basic,

    /// <summary>Among the player's robots.</summary>
    Collection,

    /// <summary>A rival's.</summary>
    Opponent,

    /// <summary>A spare copy, with what the shop pays for it.</summary>
    Sell,

    /// <summary>In a message, without a price.</summary>
    POPUP,

    /// <summary>In a synergy: owned, or with its price.</summary>
    SYNERGY,

    /// <summary>On a robot's workbench.</summary>
    UPGRADE,

    /// <summary>A reward, which cannot be pressed.</summary>
    FIGHT_REWARD,

    /// <summary>In the collection.</summary>
    DECK,

    // before a fight, with a glow if support cards help the robot
    PREFIGHT_PLAYER,
    PREFIGHT_OPP,
}
