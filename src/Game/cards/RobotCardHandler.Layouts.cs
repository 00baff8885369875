/*
 * Fills a robot card for the places it is used in: collection, shop or sale, rival, pop-up and
 * synergy. Each public Set method starts with Begin, which stores the robot and the card type,
 * clears what an earlier use left and sets title, frame and picture. The method then shows the
 * parts that its layout needs. This order matters, because Begin overwrites what was set before
 * it, and the secret or hidden variants replace values that are already there. The stored type
 * later decides where the synergy code looks up the robot's stats.
 */
using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>What the card shows, depending on where it is used.</content>
public sealed partial class RobotCardHandler
{
    const string NoPicture = "game_modifire", NoFrame = "supportcard_border", Locked = "_locked", Badge = "pramote_icon_";
    const string Unknown = "???", Hidden = "?????";

    static readonly Vector3 EffectPlace = new(5, 9, 0);

    /// <summary>An owned robot, with its battery and promotions.</summary>
    public void SetCard(Node card, PlayerRobotCardInfo info, eCardType cardType)
    {
        // The stored type is Collection even if the caller passes PREFIGHT_PLAYER, so IsPlayers
        // holds and synergies start from the player's own stats. The argument only decides about
        // the support effect below.
        Begin(eCardType.Collection, info.m_eRobotName, info.RobotCardType);
        // Has to follow Begin, which sets the field to null, and precede SetEnergyLevel, which
        // does nothing without it.
        m_PlayerRobotCardInfo = info;
        ShowStrength(info);
        if (cardType == eCardType.PREFIGHT_PLAYER && info.HasSupport)
            AddPowerCardEffect();

        // A robot of rank Normal gets the star too, as soon as it has extra cards.
        promotion_icon?.Node.On = info.ExtraCards > 0 || info.RobotRank > eRobotRanks.Normal;
        promotion_value?.Text = $"{(int)info.RobotRank}";
        anim_arrow?.On = info.ExtraCards > 0;
        m_EnergyBar?.Node.On = true;
        SetEnergyLevel();

        ePassiveSkills synergy = PassiveSkills.Instance.SynergyOf(Garage.Instance.Team);
        // Only a team synergy that includes this robot changes its numbers. No rivals' cards are
        // passed, so a synergy that acts on the opponents changes nothing here.
        if (PassiveSkills.Instance.GetSkillInfo(synergy)?.robotList is { Count: >= 2 } team && team.Contains(RobotName))
            ReflectAPS(null, synergy);
    }

    /// <summary>The values and the level that an owned robot has now.</summary>
    public void ShowStrength(PlayerRobotCardInfo info)
    {
        Show(info.CurrentAPS);
        Show(level, $"{info.CurrentLevel}");
    }

    /// <summary>A robot of the catalogue, to buy or sell.</summary>
    public void SetCard(Node card, StructRobotBasicInfo info, eCardType cardType)
    {
        // Keeps the caller's type, since this one layout serves both shop and sale.
        Begin(cardType, info.robotName, info.cardType);
        Show(new APS(info.health, info.damage));
        Show(level, $"{info.level}");

        // Found by the robot's enum name. Without an item, a robot that is neither secret nor a
        // gift keeps the hidden price that Begin left.
        ShopItemData? item = ShopData.Instance.GetItemDataFromItemName($"{info.robotName}");
        if (cardType == eCardType.Sell)
        {
            ShowSale(item, PlayerGameData.Instance.GetRobotCardQuantity(info.robotName));
            return;
        }

        bool isSecret = RobotVisiblityHandler.IsSecret(info.robotName);
        // Replaces the picture and the numbers set above; title, frame and level stay as they are.
        if (isSecret)
        {
            ShowPicture(info.robotName + Locked);
            damage_value?.Text = DamageText(Unknown);
            health_value?.Text = HealthText(Unknown);
        }

        // Checked before the item, so a secret robot or a gift shows the free text even if the
        // shop has a price for it.
        if (isSecret || RobotVisiblityHandler.IsGift(info.robotName))
            Show(price_value, Texts.Capitals("free_text"));
        else if (item != null)
        {
            ShowPrice(item);
        }
    }

    /// <summary>A rival, perhaps still a secret one.</summary>
    public void SetCard(Node card, RobotCardInfo info, eCardType cardType, bool isHidden)
    {
        Begin(eCardType.Opponent, info.m_eRobotName, info.RobotCardType);
        // Covers name, picture, frame and strength only: rank and level are still shown below for
        // a hidden rival.
        if (isHidden)
            Hide();
        else
            Show(info.CurrentAPS);

        if (cardType == eCardType.PREFIGHT_OPP && HasSupport(info.m_eRobotName))
            AddPowerCardEffect();
        promotion_icon?.Node.On = info.RobotRank > eRobotRanks.Normal;
        promotion_value?.Text = $"{(int)info.RobotRank}";
        Show(level, $"{info.CurrentLevel}");
    }

    /// <summary>A robot in a pop-up.</summary>
    public void SetPopupCard(Node card, StructRobotBasicInfo info, bool OnlyRobotImage)
    {
        Begin(eCardType.POPUP, info.robotName, info.cardType);
        Show(new APS(info.health, info.damage));
        Show(level, "1");
        if (OnlyRobotImage)
            Hide(card_title, damage_value, health_value);
    }

    /// <summary>A robot of a synergy: owned, or with its price.</summary>
    public void SetSynergyCard(Node card, StructRobotBasicInfo info, eCardType cardType)
    {
        Begin(eCardType.SYNERGY, info.robotName, info.cardType);
        // StatsOf gives null for a robot that is not in the garage; the card then shows the
        // catalogue's values.
        Show(StatsOf(info.robotName, isPlayers: true, isRivals: false) ?? new APS(info.health, info.damage));
        if (PlayerGameData.Instance.GetRobotCardQuantity(info.robotName) > 0)
        {
            // The owned text borrows the label and background of the reduced price, which are free
            // because no price is shown in this branch.
            off_price_bg?.On = true;
            Show(off_price_value, Texts.Of("owned_text"));
        }
        else if (ShopData.Instance.GetItemDataFromItemName($"{info.robotName}") is { } item)
        {
            ShowPrice(item);
        }
    }

    /// <summary>What all cards have in common; everything else stays hidden until a layout shows it.</summary>
    void Begin(eCardType type, eRobotCardName robot, eRobotCardTypes grade)
    {
        this.type = type;
        RobotName = robot;
        m_PlayerRobotCardInfo = null;
        _isSecret = false;
        // A card may be filled again for another robot, so the parts of the previous layout are
        // switched off first.
        HidePrice();
        Hide(level, promotion_icon, m_EnergyBar);
        anim_arrow?.On = false;

        string name = robot + "_name";
        card_title?.Term = name;
        // Sprites and terms are found by the names of enum members, so renaming a member of
        // eRobotCardTypes or eRobotCardName also changes which picture or text is looked up.
        card_frame?.Name = $"{grade}";
        promotion_icon?.Name = Badge + grade;
        ShowPicture($"{robot}");
    }

    /// <summary>
    /// A robot without a picture of that name gets the neutral one, so a missing sprite does not
    /// leave the previous robot's picture on the card.
    /// </summary>
    void ShowPicture(string name) => cardImg?.Name = Sprite.Exists(name) ? name : NoPicture;

    /// <summary>
    /// Must run after Begin, which would put the real name, frame and picture back.
    /// </summary>
    void Hide()
    {
        _isSecret = true;
        cardImg?.Name = NoPicture;
        card_frame?.Name = NoFrame;
        promotion_icon?.Name = Badge + NoPicture;
        card_title?.Text = "";
        damage_value?.Text = DamageText(Hidden);
        health_value?.Text = HealthText(Hidden);
    }

    void AddPowerCardEffect()
    {
        if (cardImg != null && Content.Make("prefabs3D/PowerCardEffect", cardImg.Node) is { } effect)
        {
            effect.Position = EffectPlace;
            effect.Scale = Vector3.One;
            effect.Rotation = Quaternion.Identity;
        }
    }

    /// <summary>
    /// False if no fight is chosen or the rival is not in its list; otherwise one real support card
    /// is enough.
    /// </summary>
    static bool HasSupport(eRobotCardName rival) =>
        ChosenFight.Now.Info?.m_ListOpponenetRobotInfo.Find(row => row.m_eRobotName == rival) is { } row && row.SupportCards.Any(IsCard);

    /// <summary>
    /// Both ends are excluded: None and MaxCards mark the limits of the enum and are not cards.
    /// </summary>
    static bool IsCard(eOpponentSupportCard card) => card is > eOpponentSupportCard.None and < eOpponentSupportCard.MaxCards;
}
