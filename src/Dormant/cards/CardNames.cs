/*
 * Gives buffs, cards, special powers, support cards and Globals further members through extension
 * blocks. They hold no state: properties read and write the fields of the object they are called
 * on, and the Print methods write to the debug log. The visibility methods of Globals build on
 * each other, from star to battery to price, and reach a card's parts through Show.
 */
namespace Clankdown.Game;

/// <summary>What cards and robots could be asked as well, and nobody asks.</summary>
public static class CardNames
{
    extension(Buff buff)
    {
        // Both are needed: a buff that has a type but is in state None does not count.
        public bool IsValid => buff.m_eBuffType != eBuffs.NONE && buff.state != Buff.BuffState.None;
    }

    extension(BuffSystem buffs)
    {
        public static BuffSystem instance => BuffSystem.Instance;

        // A type without an entry in the list counts as not time-based, rather than throwing.
        public bool isThisBuffIsTimeBase(eBuffs type) => buffs.BuffInfoList.TryGetValue(type, out Buff? info) && info.isThisTimeBase;
    }

    extension(RobotCardInfo card)
    {
        public APS EqualizedAPS => card.equalizeAps;

        // The setter writes straight into the card, so everyone who holds the same card sees the
        // new name.
        public string RobotName { get => card.m_strRobotName; set => card.m_strRobotName = value; }
        public RobotType Type { get => card.m_eRobotType; set => card.m_eRobotType = value; }

        public void Print()
        {
            Log.Debug("==================================Start==========================");
            Log.Debug($"RobotName : {card.m_strRobotName}");
            Log.Debug($"Rank : {card.m_eRobotRank}");
            Log.Debug($"Level : {card.m_iCurrentLevel}");
            Log.Debug($"Hit-Reach : {card.m_eRobotHitReach}");
            Log.Debug($"Behavior : {card.m_eRobotBehavior}");
            Log.Debug($"CardType  : {card.m_eRobotCardType}");
            // The invariant format keeps the decimal separator a point, whatever the system's
            // language.
            Log.Debug(FormattableString.Invariant($"Base : {card.m_objBaseAPS.Armor} {card.m_objBaseAPS.Power}"));
            Log.Debug(FormattableString.Invariant($"Current : {card.m_objAPS.Armor} {card.m_objAPS.Power}"));
            card.m_objSpecialPower.PrintData();
            Log.Debug("==================================End==========================");
        }
    }

    extension(SpecialPowerData it)
    {
        public eSpecialPowerType SpecialPowerType => it.m_eSpecialPowerType;
        public string SPName => it.m_strSPName;

        public void Print() => Log.Debug($"m_eSpecialPowerType : {it.m_eSpecialPowerType} m_iDamageLevel : {it.m_iDamageLevel} m_strSPName : {it.m_strSPName}");
    }

    extension(StructSupportCard card)
    {
        public eSupportCardID SupportCardId { get => card.m_eSupportCardId; set => card.m_eSupportCardId = value; }
        public eSupportCardType SupportCardType { get => card.m_eSupportCardType; set => card.m_eSupportCardType = value; }
        public eSupportCardInfluenceType SupportCardInfluenceType { get => card.m_eSupportCardInfluenceType; set => card.m_eSupportCardInfluenceType = value; }
        public List<eRobotCardName> RobotNameList { get => card.m_RobotNameList; set => card.m_RobotNameList = value; }
        public void PrintData() { }

        public float Percentage { get => card.m_fPercentage; set => card.m_fPercentage = value; }
    }

    extension(SupportCardInfo it)
    {
        // Null comes back only if there are no support cards at all. If there are some but none is
        // common, the result is an empty list, so callers have to handle both. The list is a new
        // one: adding to it or removing from it leaves m_SupportCardList as it was.
        public List<StructSupportCard>? GetSupportCardListForAllRobots() =>
            it.m_SupportCardList.Count == 0 ? null : [.. it.m_SupportCardList.Values.Where(SupportCardInfo.IsCommon)];
    }

    extension(RobotCardHandler it)
    {
        /// <summary>Does nothing: no card is shown without an object of its own.</summary>
        public void SetCard(StructRobotBasicInfo info) { }
    }

    extension(SupportCardHandler it)
    {
        /// <summary>Does nothing: no support card has a battery.</summary>
        public void SetEnergyLevel(int level) { }

        /// <summary>Does nothing: no support card is made from a robot.</summary>
        public void SetCard(StructRobotBasicInfo info) { }
    }

    extension(APS strength)
    {
        // The share is a fraction of the present value, and the object itself changes: 0.25 takes
        // Armor from 200 to 150, and a second call takes it to 112.5, not to 100.
        public void DecreaseHealthByPercentage(float percentage) => strength.Armor -= strength.Armor * percentage;
        // The same for Power: 0.1 takes 50 to 45, and 1 leaves nothing.
        public void DecreaseDamageByPercentage(float percentage) => strength.Power -= strength.Power * percentage;
    }

    extension(GameCalculation balance)
    {
        public float DistanceBetweenRobots => balance.distanceBetweenRobots;
    }

    extension(SpecialPower it)
    {
        public void PrintData()
        {
            Log.Debug($"MaxSPUnlockLevel : {it.m_eMaxSPUnlockLevel}");
            it.m_objSpecialPowerInfoList.ForEach(special => special.Print());
        }
    }

    extension(Globals)
    {
        public static void SetCardLevelVisable(Node? card, bool isVisible) => Show(card, "level", isVisible);

        /// <summary>Shows or hides the battery, which shares its place with the price.</summary>
        public static void SetCardEnergyBarVisable(Node? card, bool isVisible)
        {
            Show(card, "energy", isVisible);
            // Price and battery always get opposite values, so hiding the battery brings the price
            // back.
            Globals.SetCardPriceVisable(card, !isVisible);
        }

        /// <summary>Shows or hides the promotion star, which shares its place with the battery.</summary>
        public static void SetCardPromotionVisable(Node? card, bool isVisible)
        {
            Show(card, "star", isVisible);
            // This sets the price as well: showing the star hides the battery and shows the price,
            // while hiding the star shows the battery and hides the price. A caller who wants
            // another combination has to set the battery or the price afterwards.
            Globals.SetCardEnergyBarVisable(card, !isVisible);
        }
    }

    /// <summary>
    /// A null card, or one without a part of this name, is passed over silently, so the methods
    /// above can be used on cards that lack some of the parts.
    /// </summary>
    static void Show(Node? card, string part, bool isVisible)
    {
        if (card?.Search(part) is { } found)
            found.On = isVisible;
    }
}
