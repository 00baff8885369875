using System.Numerics;

namespace Clankdown.Game;

/// <summary>Creates cards of every kind (a factory). Grids sort them by their names.</summary>
public static class CardMaker
{
    public static RobotCardHandler? OwnRobotCard(eRobotCardName robot, Node? parent, eCardType cardType)
    {
        Log.Debug($"InstantiateOwnRobotCard>>{robot}");
        if (Garage.Instance.Find(robot) is { } info)
            return MakeCard<RobotCardHandler>(RobotTemplate(robot), robot.ToString(), parent,
                cardType is eCardType.Collection or eCardType.DECK or eCardType.PREFIGHT_PLAYER, card => card.SetCard(info, cardType));

        Log.Debug("playerRobotInfo is null");
        return null;
    }

    public static RobotCardHandler? BasicRobotCard(eRobotCardName robot, Node? parent, eCardType cardType, bool onlyRobotImage = false)
    {
        if (RobotCatalogue.Instance.Find(robot) is not { } info)
            return null;

        return MakeCard<RobotCardHandler>(RobotTemplate(robot), robot.ToString(), parent,
            cardType is eCardType.Basic or eCardType.Sell or eCardType.POPUP or eCardType.SYNERGY, card =>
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
        MakeCard<RobotCardHandler>(RobotTemplate(info.m_eRobotName), info.m_eRobotName.ToString(), parent,
            cardType is eCardType.Opponent or eCardType.PREFIGHT_OPP, card =>
            {
                card.SetCard(info, cardType, isHidden);
                if (card.Node.Get<HitBox>() is { } box)
                    box.Size = Vector2.Zero;
            });

    public static SupportCardHandler? SupportCard(eSupportCardID id, Node? parent, eCardType cardType) =>
        SupportCardInfo.Instance.GetSupportCardDetail(id) is { } info
            ? MakeCard<SupportCardHandler>(SupportTemplate(id), id.ToString(), parent, ShowsSupportCard(cardType),
                card => card.SetCard(info, cardType))
            : null;

    public static SupportCardHandler? SupportCardIcon(eSupportCardID id, Node? parent, eCardType cardType) =>
        SupportCardInfo.Instance.GetSupportCardDetail(id) is { } info
            ? MakeCard<SupportCardHandler>("Prefabs/SupportCardIcon", id.ToString(), parent, ShowsSupportCard(cardType),
                card => card.SetCardIcon(info, cardType))
            : null;

    public static SynergyPackHandler? SynergyPack(ePassiveSkills skill, Node? parent,
        eCardType cardType, eRobotCardName referenceRobot = eRobotCardName.none) =>
        PassiveSkills.Instance.GetSkillInfo(skill) is { } info
            ? MakeCard<SynergyPackHandler>("Prefabs/synergy_pack", skill.ToString(), parent,
                cardType is eCardType.Basic or eCardType.SYNERGY or eCardType.DECK, card => card.SetCard(info, cardType, referenceRobot))
            : null;

    public static BuffCardHandler? BuffCard(eBuffs buff, Node? parent, eCardType cardType) =>
        BuffSystem.Instance.BuffInfoList.GetValueOrDefault(buff) is { } info
            ? MakeCard<BuffCardHandler>("Prefabs/BuffCard", buff.ToString(), parent,
                cardType is eCardType.Basic or eCardType.POPUP or eCardType.DECK or eCardType.PREFIGHT_PLAYER,
                card => card.SetCard(info, cardType))
            : null;

    public static PackCardHandler? PackCard(ePackCardID pack, Node? parent, eCardType cardType, bool isPromotional = false) =>
        MakeCard<PackCardHandler>("Prefabs/PackCard", pack.ToString(), parent,
            cardType is eCardType.Basic or eCardType.POPUP, card => card.SetCard(pack, cardType, isPromotional));

    public static BigRobotCardHandler? BigRobotCard(eRobotCardName robot, Node? parent, eCardType cardType) =>
        Garage.Instance.Find(robot) is { } info
            ? MakeCard<BigRobotCardHandler>("Prefabs/RobotCard_Big", robot.ToString(), parent, isFilled: true,
                card => card.SetCard(info, cardType))
            : null;

    /// <summary>A big card that finds its robot by its own name.</summary>
    public static BigRobotCardHandler? BasicBigRobotCard(eRobotCardName robot, Node? parent) =>
        MakeCard<BigRobotCardHandler>("Prefabs/RobotCard_Big", robot.ToString(), parent, isFilled: true, card => card.SetCard());

    public static PrefightSupportCardHandler? PrefightSupportCard(StructPrefightSupportCard info, Node? parent, eCardType cardType) =>
        MakeCard<PrefightSupportCardHandler>("Prefabs/PrefightSupportCard", $"S_{info.cardType}",
            parent, isFilled: true, card => card.SetCard(info, cardType));

    /// <summary>Adds an empty item at the end of a grid.</summary>
    public static Node? EmptyCard(Node? parent) => Place("Prefabs/EmptyCard", "zzemptycard", parent);

    public static Node? GetMoreCard(string title, Node? parent)
    {
        Node? card = Place("Prefabs/GetMoreCard", "zygetmorecard", parent);
        if (card?.Find("Center/card_title")?.Get<Label>() is { } label)
            label.Text = title;
        return card;
    }

    public static void ShowPrice(Node? card, bool isVisible)
    {
        if (card?.Search("price_value") is { } price)
            price.On = isVisible;
    }

    static bool ShowsSupportCard(eCardType type) =>
        type is eCardType.Basic or eCardType.Sell or eCardType.UPGRADE or eCardType.FIGHT_REWARD or eCardType.DECK;

    static string RobotTemplate(eRobotCardName robot) => IsOnOtherSheet(robot.ToString()) ? "Prefabs/RobotCard_OtherAtlas" : "Prefabs/Robotcard";
    static string SupportTemplate(eSupportCardID id) => IsOnOtherSheet(id.ToString()) ? "Prefabs/SupportCard_OtherAtlas" : "Prefabs/SupportCard";
    static bool IsOnOtherSheet(string name) => name.Contains("vantrix", StringComparison.Ordinal);

    /// <summary>A card that is not filled has a handler only if its template has one.</summary>
    static T? MakeCard<T>(string template, string name, Node? parent, bool isFilled, Action<T> fill) where T : Component, new()
    {
        if (Place(template, name, parent) is not { } card)
            return null;

        T? handler = card.Get<T>();
        if (isFilled)
            fill(handler ??= card.Add<T>());
        return handler;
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
    Basic,
    Collection,
    Opponent,
    Sell,
    POPUP,
    SYNERGY,
    UPGRADE,
    FIGHT_REWARD,
    DECK,
    PREFIGHT_PLAYER,
    PREFIGHT_OPP,
}
