/*
 * Lets older calls that pass a node, the contents and an eCardType work with handlers that want a
 * finished RobotFace or CardPrice. Most methods here turn the type into such a face or price, with
 * null for no price, and hand it to the handler's own SetCard. What else depends on the type, such
 * as glow, touch or shade, is set after that call. The card for support in a fight has no such
 * call and sets its icons directly.
 */
namespace Clankdown.Compatibility;

/// <summary>Cards whose contents depend on a type of card. In the game, pages say themselves what a card shows (<see cref="RobotFace"/>).</summary>
public static class CardLayouts
{
    /// <summary>
    /// The brightness of what the player lacks: red, green and blue are 0.4, while alpha stays 1,
    /// so the part is darker but not transparent.
    /// </summary>
    const float Pale = 0.4f;

    extension(RobotCardHandler it)
    {
        public void SetCard(Node card, PlayerRobotCardInfo info, eCardType type)
        {
            // The face comes first and the glow is put on top; only a robot with support glows,
            // and only before a fight.
            it.SetCard(RobotFace.Own(info));
            if (type == eCardType.PREFIGHT_PLAYER && info.HasSupport)
                it.Glow();
        }

        // Only Sell shows a spare copy; any other type shows the robot as for sale.
        public void SetCard(Node card, StructRobotBasicInfo info, eCardType type) =>
            it.SetCard(type == eCardType.Sell ? RobotFace.Spare(info.robotName) : RobotFace.ForSale(info.robotName));

        public void SetCard(Node card, RobotCardInfo info, eCardType type, bool isHidden)
        {
            it.SetCard(RobotFace.Rival(info, isHidden));
            // The pattern also tests the class: a RobotCardInfo that is no RivalRobotCardInfo gets
            // its face but never glows.
            if (type == eCardType.PREFIGHT_OPP && info is RivalRobotCardInfo { HasSupport: true })
                it.Glow();
        }

        // The with expression changes a copy of the plain face, so the picture-only setting holds
        // for this card alone.
        public void SetPopupCard(Node card, StructRobotBasicInfo info, bool OnlyRobotImage) =>
            it.SetCard(RobotFace.Plain(info.robotName) with { IsOnlyPicture = OnlyRobotImage });

        public void SetSynergyCard(Node card, StructRobotBasicInfo info, eCardType type) => it.SetCard(RobotFace.Partner(info.robotName));
    }

    extension(BigRobotCardHandler it)
    {
        public void SetCard(Node card, PlayerRobotCardInfo info, eCardType type)
        {
            it.SetCard(RobotFace.Alone(info));
            // Set on each call, not only for UPGRADE, so a card that is used again for another
            // type gets its title back.
            it.card_title.Node.On = type != eCardType.UPGRADE;
        }

        /// <summary>Shows the robot that the card is named after.</summary>
        public void SetCard(Node card) => it.SetCard(RobotFace.Plain(Strings.ParseEnum(eRobotCardName.none, it.Node.Name)) with { Level = null });
    }

    extension(SupportCardHandler it)
    {
        public void SetCard(Node card, StructSupportCard info, eCardType type)
        {
            eSupportCardID id = info.m_eSupportCardId;
            // Read once, as both the selling price and the shade below depend on it.
            int copies = id.Copies;
            // Only Basic and Sell have a price; for the other types null goes to the handler.
            it.SetCard(info, type switch
            {
                eCardType.Basic => CardPrice.ToBuy(ShopData.Find(id)),
                eCardType.Sell => CardPrice.ToSell(ShopData.Find(id), copies),
                _ => null,
            });
            if (type == eCardType.FIGHT_REWARD)
                it.Untouchable();
            // What follows is for UPGRADE only; a new step for other types has to go above this
            // line.
            if (type != eCardType.UPGRADE)
                return;

            it.apply_to.Node.On = false;
            // With 0 copies the picture, frame and icon get a brightness of 0.4, with 1 or more
            // the full 1.
            foreach (Sprite part in (ReadOnlySpan<Sprite>)[it.cardImg, it.Node.Find<Sprite>("frame"), it.power_icon])
                part.Color = Grey(copies > 0 ? 1 : Pale);
        }
    }

    extension(PrefightSupportCardHandler it)
    {
        public void SetCard(Node card, StructPrefightSupportCard info, eCardType type)
        {
            // The frame is chosen by name: the node of the widget is named after the member of
            // eRobotCardTypes.
            it.frame.Name = $"{info.cardType}";
            Light(it.armour_icon, it.armour_value, info.isHealthCardAvailable, info.isHealthCardBoosted);
            Light(it.power_icon, it.power_value, info.isDamageCardAvailable, info.isDamageCardBoosted);
            Light(it.energy_icon, it.energy_value, info.isBatteryCardAvailable, info.isBatteryCardBoosted);
            // Switches the parent of the icon, so whatever else hangs below that parent goes with
            // it. The parent has to exist.
            it.energy_icon.Node.Parent!.On = type != eCardType.Opponent;

            static void Light(Widget icon, Widget doubled, bool isThere, bool isDoubled) =>
                (icon.Color, doubled.Color) = (Grey(isThere ? 1 : Pale), Grey(isDoubled ? 1 : Pale));
        }
    }

    extension(BuffCardHandler it)
    {
        public void SetCard(Node card, BuffInfo info, eCardType type)
        {
            // PREFIGHT_PLAYER is in both lists and gets price and count; Basic gets the price
            // only, DECK the count only.
            it.SetCard(info, type is eCardType.Basic or eCardType.PREFIGHT_PLAYER ? CardPrice.ToBuy(info.m_eBuffType) : null, hasCount: type is eCardType.DECK or eCardType.PREFIGHT_PLAYER);
            if (type == eCardType.POPUP)
                it.Untouchable();
        }
    }

    extension(PackCardHandler it)
    {
        public void SetCard(Node card, ePackCardID pack, eCardType type, bool isPromotional) =>
            it.SetCard(pack, type == eCardType.POPUP ? null : CardPrice.ToBuy(ShopData.Find(pack)), isPromotional);
    }

    extension(SynergyPackHandler it)
    {
        // FaceOf picks how the robots look, and only Basic puts the pack up for sale.
        public void SetCard(Node card, SkillInfo info, eCardType type, eRobotCardName first) =>
            it.SetCard(info, FaceOf(type), first, isForSale: type == eCardType.Basic);
    }

    extension(CReward reward) { public Node? GetRewardGO(Node parent) => reward.Gift.MakeCard(parent); }

    static Vector4 Grey(float light) => new(light, light, light, 1);

    /// <summary>What the robots of a synergy show.</summary>
    internal static Func<eRobotCardName, RobotFace> FaceOf(eCardType type) => type switch
    {
        eCardType.DECK => RobotFace.Own,
        eCardType.SYNERGY => RobotFace.Partner,
        _ => RobotFace.Plain,
    };
}

/// <summary>Which kinds of support a robot has, and which of them count double in the next fight.</summary>
public sealed class StructPrefightSupportCard
{
    public eRobotCardTypes cardType;
    public bool isHealthCardAvailable;
    public bool isDamageCardAvailable;
    public bool isBatteryCardAvailable;
    public bool isHealthCardBoosted;
    public bool isDamageCardBoosted;
    public bool isBatteryCardBoosted;
}
