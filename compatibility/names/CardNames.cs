/*
 * Adds extra members to cards, buffs, robots, support cards and packs through extension blocks,
 * most of which pass straight on to a member under its present name. State that has no field of
 * its own is kept beside its object through Attached, while values about a fight are read from
 * CurrentFight and Fights.Running at the time of the call. Robot strength is where members build
 * on one another: Boosted works out the support cards' part, m_objBoostedAPS holds it for armor
 * and power, and m_objAPS subtracts it. ShowWith brings strength onto a card, and Show switches a
 * card's named parts on or off.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for cards and robots.</summary>
public static class CardNames
{
    extension(Component card)
    {
        /// <summary>A card finds its parts as soon as it is made.</summary>
        public bool bHandlersAvailable => true;
    }

    extension(BuffCardHandler it)
    {
        public Sprite? card => it.Node.Search("card")?.Get<Sprite>();
        /// <summary>One label has both prices.</summary>
        public Label? price_0 => it.price_value;
        public Label? price_1 => it.price_value;
        public Label? price_2 => it.price_value;
        // Reads the count for this type from the saved game again, so call it after the saved
        // number has changed; it changes no number itself.
        public void RefreshQuantity() => it.ShowCount(Saved.Game.temp_GetBuffCardQuantity(it.m_eBuffType));
    }

    extension(EditBuffDropItemCard)
    {
        // Screen and slot are both looked up from the card, so the card must already hang under
        // the slot that receives the buff.
        public static void ConsumeBuff(eBuffs buff, Node card) => card.Enclosing<EditBuffScreen>().Move(buff, from: null, card.Enclosing<BuffSlot>());
        // The slot around the card decides what goes back, so call this while the card is still
        // inside that slot.
        public static void RestoreBuff(Node card, eBuffs buff) => card.Enclosing<EditBuffScreen>().TakeBack(card.Enclosing<BuffSlot>().Place);
    }

    /// <summary>
    /// The pattern fails on null as well, so a card outside a list and a card in a list that is not
    /// active both get 0.
    /// </summary>
    extension(UIDragDropItemCard it)
    {
        /// <summary>The movement that takes the card: 2 up or down, because the others scroll its list; 0 any.</summary>
        public int restriction => it.Node.Above<ScrollView>() is { Active: true } ? 2 : 0;
    }

    extension(BuffInfo info)
    {
        // Two hexadecimal digits for each part, with a leading zero where needed: 255, 128 and 0
        // give #FF8000.
        public string buffColor => $"#{info.Colour.R:X2}{info.Colour.G:X2}{info.Colour.B:X2}";
    }

    extension(Buff? buff)
    {
        // This block takes a null buff, so an empty slot can be asked directly: it is not valid
        // and its type is NONE. The members of the next block need a real buff.
        public bool IsValid => buff != null && buff.state != Buff.BuffState.None;
        public eBuffs m_eBuffType => buff?.Info.m_eBuffType ?? eBuffs.NONE;
    }

    /// <summary>
    /// The index is found by searching the fight's taken buffs. It is -1 if no fight is running or
    /// the buff is not among them.
    /// </summary>
    extension(Buff buff)
    {
        public float m_fAffectpercentage => buff.Info.m_fAffectpercentage;
        public float m_fActiveTime => buff.Info.m_fActiveTime;
        public bool isThisTimeBase => buff.Info.isThisTimeBase;
        public string buffColor => buff.Info.buffColor;
        /// <summary>The place of its robot in the team.</summary>
        public int m_iIndex => Array.IndexOf(Fights.Running?.Buffs.Taken ?? [], buff);
        // Returned by reference, so that += and = at the caller change the stored delegate itself.
        // It is static: one delegate serves all buffs, and the handler learns from its argument
        // which one has ended.
        public static ref Action<Buff>? OnBuffCompletedEvent => ref Attached.Value<Action<Buff>?>();

        // Afterwards IsValid is false, because it tests for the None state. Info stays, so the
        // buff still knows its type.
        public void Clear() => (buff.state, buff.previousState, buff.m_fCurrentTime) = (Buff.BuffState.None, Buff.BuffState.None, 0);

        public void UpdateBuffWhileSwapping() { }
    }

    extension(BuffSystem buffs)
    {
        // Null when no fight is running; ProcessBuff then does nothing.
        public Buff? GetActiveBuff() => Fights.Running?.Buffs.Own;
        public void ProcessBuff() => Fights.Running?.Buffs.Use();
        // A buff that is not active gets its own state written back, so completing it twice or too
        // early has no effect.
        public void SetBuffCompleted(Buff buff) => buff.state = buff.IsActive ? Buff.BuffState.Completed : buff.state;
        public static BuffSystem instance => BuffSystem.Instance;
        // A type that is not in the list gives false instead of an exception.
        public bool isThisBuffIsTimeBase(eBuffs type) => buffs.BuffInfoList.TryGetValue(type, out BuffInfo? info) && info.isThisTimeBase;
        /// <summary>Null before the first choice.</summary>
        public Buff?[]? m_ActiveBuffList => Fights.Running?.Buffs.Taken is { Length: > 0 } taken ? taken : null;
        // Replaces the fight's buffs with the first ones chosen: a count of 2 keeps two out of
        // three. A count above the number chosen takes what there is, and zero gives an empty
        // list.
        public void InitActiveBuffList(int count, eBuffs[] chosen) => CurrentFight.Now.Buffs = [.. chosen.Take(count)];
    }

    /// <summary>
    /// m_objAPS differs by kind of robot. For a player's robot it is a new object, worked out on
    /// each read, so changes to it are lost; for others it is BaseAPS itself, so changes to it
    /// last.
    /// </summary>
    extension(RobotCardInfo card)
    {
        public eRobotSoundType RobotSoundType => card.Info.Sound;
        public RobotHitReachType HitReach => card.Info.Reach;
        public float m_fInnerRadious => card.Info.InnerRadius;
        public float m_fOuterRadious => card.Info.OuterRadius;
        public float m_fRobotHeight => card.Info.BodyHeight;
        // Info is replaced by a copy with one value changed, so whoever holds the earlier Info
        // still sees the old value. The other setters that go through Info work the same way.
        public eRobotSoundType m_eRoboSoundtype { get => card.Info.Sound; set => card.Info = card.Info with { Sound = value }; }
        public RobotHitReachType m_eRobotHitReach { get => card.Info.Reach; set => card.Info = card.Info with { Reach = value }; }
        // Kept beside the robot rather than in it, and NORMAL until something is set.
        public AI_Type m_tagTypeInitial { get => Attached.Get(card, AI_Type.NORMAL); set => Attached.Set(card, value); }
        public AI_Type m_tagTypeAfter { get => Attached.Get(card, AI_Type.NORMAL); set => Attached.Set(card, value); }
        public eRobotBehavior RobotBehavior { get => Attached.Get(card, eRobotBehavior.Agg); set => Attached.Set(card, value); }
        public eRobotBehavior m_eRobotBehavior { get => card.RobotBehavior; set => card.RobotBehavior = value; }
        public eRobotRanks m_eRobotRank { get => card.RobotRank; set => card.RobotRank = value; }
        // The rank's number serves as the count of promotions, so setting one changes the other.
        public int NoOfPromotionsDone { get => (int)card.RobotRank; set => card.RobotRank = (eRobotRanks)value; }
        public int m_iNoOfPromotionsDone { get => (int)card.RobotRank; set => card.RobotRank = (eRobotRanks)value; }
        public int m_iCurrentLevel { get => card.CurrentLevel; set => card.CurrentLevel = value; }
        public eRobotCardTypes m_eRobotCardType { get => card.RobotCardType; set => card.Info = card.Info with { cardType = value }; }
        /// <summary>Without the help of overclocked support cards.</summary>
        public APS m_objAPS => card is PlayerRobotCardInfo ? new(card.CurrentAPS.Armor - card.m_objBoostedAPS.Armor, card.CurrentAPS.Power - card.m_objBoostedAPS.Power) : card.BaseAPS;
        public APS m_objBaseAPS { get => card.BaseAPS; set => card.BaseAPS = value; }
        public APS m_objMaxAPS => card.m_eRobotName.Info.GetMaxAPS();
        public APS MaxAPs => card.m_objMaxAPS;
        // Copies the two numbers into a new object, so that later changes to the caller's APS do
        // not reach the robot.
        public void SetInitialAPS(APS initial_aps) => card.BaseAPS = new(initial_aps.Armor, initial_aps.Power);

        // These change a robot that is made for one fight. What the player's own gain with levels, promotions and support cards is computed, so there they do nothing.
        public void UpdateRobotHealth(float value) => card.m_objAPS.Armor += value;
        public void UpdateRobotDamage(float value) => card.m_objAPS.Power += value;
        // The factor multiplies the whole value: 1.2 turns 100 into 120.
        // IncreaseHealthByPercentage on APS takes the added share instead, 0.2 for the same
        // result.
        public void UpdateRobotHealthByPercentage(float factor) => card.m_objAPS.Armor *= factor;
        public void UpdateRobotDamageByPercentage(float factor) => card.m_objAPS.Power *= factor;

        /// <summary>What equal chances add to it, in a fight for which the player has bought them.</summary>
        public APS equalizeAps
        {
            get
            {
                Dictionary<RobotCardInfo, APS> bought = CurrentFight.Chances.Gains;
                // The first read stores the new object before returning it, so that a caller who
                // adds to the result changes what the fight remembers. Without the store, such a
                // change would be lost.
                return bought.TryGetValue(card, out APS? own) ? own : bought[card] = new();
            }
            set => CurrentFight.Chances.Gains[card] = value;
        }

        /// <summary>With equal chances, if the player has bought them.</summary>
        public APS newAps
        {
            get
            {
                // equalizeAps is read only if equal chances hold, since reading it adds an entry
                // for the robot to the fight's gains.
                APS own = card.m_objAPS, bought = CurrentFight.HasEqualChances ? card.equalizeAps : new();
                return card is not PlayerRobotCardInfo ? card.CurrentAPS : new(Boosted(card, own.Armor + bought.Armor, eSupportCardType.Health), Boosted(card, own.Power + bought.Power, eSupportCardType.Damage));
            }
        }
        // The part of the current strength that comes from support cards, zero for a robot that is
        // not the player's. With a share of 0.25 and 500 armor it is 100, which leaves 400 for
        // m_objAPS.
        public APS m_objBoostedAPS => new(Boosted(card, card.CurrentAPS.Armor, eSupportCardType.Health), Boosted(card, card.CurrentAPS.Power, eSupportCardType.Damage));
        /// <summary>Does nothing: both are worked out whenever they are read.</summary>
        public void modifyBoostAps() { }
        public int MaxlevelUp => card.m_iMaxLevel;
        // A key for the text table, not the text that the player reads.
        public string m_strDisplayName => card.m_strRobotName + "_name";
        public bool bPassiveSkillIconVisible { get => Attached.Get(card, true); set => Attached.Set(card, value); }
        public APS EqualizedAPS => card.equalizeAps;
        // A set parses the text into m_eRobotName instead of storing the text itself.
        public string RobotName { get => card.m_strRobotName; set => card.m_eRobotName = Strings.ParseEnum(eRobotCardName.none, value); }
        public RobotType Type { get => card.m_eRobotType; set => card.m_eRobotType = value; }

        public void Print()
        {
            Log.Debug("==================================Start==========================");
            Log.Debug($"RobotName : {card.m_strRobotName}");
            Log.Debug($"Rank : {card.RobotRank}");
            Log.Debug($"Level : {card.CurrentLevel}");
            Log.Debug($"Hit-Reach : {card.HitReach}");
            Log.Debug($"Behavior : {card.RobotBehavior}");
            Log.Debug($"CardType  : {card.RobotCardType}");
            // The invariant format writes a decimal point whatever language the device uses.
            Log.Debug(FormattableString.Invariant($"Base : {card.BaseAPS.Armor} {card.BaseAPS.Power}"));
            // The strength printed here is m_objAPS, so it leaves out the support cards' part of a
            // player's robot.
            Log.Debug(FormattableString.Invariant($"Current : {card.m_objAPS.Armor} {card.m_objAPS.Power}"));
            card.m_objSpecialPower.PrintData();
            Log.Debug("==================================End==========================");
        }
    }

    extension(SpecialPowerData it)
    {
        public eSpecialPowerType SpecialPowerType => it.m_eSpecialPowerType;
        public int m_iDamageLevel { get => it.DamageLevel; set => it.DamageLevel = value; }
        /// <summary>Only those that scripts have added have one.</summary>
        public string m_strSPName { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
        public string SPName => it.m_strSPName;
        public void Print() => Log.Debug($"m_eSpecialPowerType : {it.m_eSpecialPowerType} m_iDamageLevel : {it.m_iDamageLevel} m_strSPName : {it.m_strSPName}");
    }

    extension(StructSupportCard card)
    {
        public eSupportCardID SupportCardId { get => card.m_eSupportCardId; set => card.m_eSupportCardId = value; }
        public eSupportCardType SupportCardType { get => card.m_eSupportCardType; set => card.m_eSupportCardType = value; }

        /// <summary>For all robots is a card that names none.</summary>
        public eSupportCardInfluenceType SupportCardInfluenceType
        {
            get => card.IsForAll ? eSupportCardInfluenceType.All_Robots : eSupportCardInfluenceType.Catagery_Robots;
            // All_Robots puts a new, empty list in place of the names. The other value leaves the
            // names as they are: the kind follows from the list, so a card gets limited to some
            // robots by filling RobotNameList.
            set => card.m_RobotNameList = value == eSupportCardInfluenceType.All_Robots ? [] : card.m_RobotNameList;
        }

        public eSupportCardInfluenceType m_eSupportCardInfluenceType => card.SupportCardInfluenceType;
        public List<eRobotCardName> RobotNameList { get => card.m_RobotNameList; set => card.m_RobotNameList = value; }
        public void PrintData() { }
        public float Percentage { get => card.m_fPercentage; set => card.m_fPercentage = value; }
    }

    extension(APS)
    {
        public static int MaxArmor => 10000;
        public static int MaxPower => 1000;
    }

    extension(UIDragDropContainerSlot slot) { public Node? reparentTarget { get => slot.Target; set => slot.Target = value; } }

    extension(SupportCardInfo it)
    {
        public StructSupportCard? GetSupportCardDetail(eSupportCardID id) => id.Info;
        public bool IsPlayerHaveThisCard(eSupportCardID id) => id.IsOwned;
        // FindAll builds a new list, so a caller may sort or shorten the result without touching
        // the cards on record.
        public List<StructSupportCard> GetOwnedSupportCardListForRobot(eRobotCardName robot) => it.GetSupportCardListForRobot(robot).FindAll(card => card.IsOwned);
        public List<StructSupportCard> GetCommonOwnedSupportCardListForRobot() => [.. it.SupportCardList.Values.Where(card => card.IsForAll && card.IsOwned)];
        public static int CaregoryCards => 3;
        public float GetBoostPercentageForRobot(eRobotCardName robot, eSupportCardType type) => SupportCardInfo.BoostFor(robot, type);
        // Asks for an overclocked card; one that is merely owned does not count.
        public bool IsPlayerHaveBoostedCard(eRobotCardName robot) => it.GetSupportCardListForRobot(robot).Exists(card => card.IsOverclocked);
        public Dictionary<eSupportCardID, StructSupportCard> m_SupportCardList => it.SupportCardList;
        // Null means that there are no support cards at all, while an empty list means that there
        // are some but none for all robots. Callers have to handle both.
        public List<StructSupportCard>? GetSupportCardListForAllRobots() =>
            it.SupportCardList.Count == 0 ? null : [.. it.SupportCardList.Values.Where(card => card.IsForAll)];
    }

    extension(RobotCardHandler it)
    {
        public eRobotCardName m_RobotName => it.RobotName;
        /// <summary>Shows what a fight costs, over the battery.</summary>
        public Slider m_EnergyBarAnim => it.m_EnergyBar.Node.Find<Slider>("energy_bar_anim");
        public void setCardColor(System.Numerics.Vector4 newClr) => it.cardImg.Color = newClr;
        // ShowStrength takes both numbers together, so the one that stays is read back from the
        // card and passed along.
        public void SetDamage(float damage) => it.ShowStrength(new(it.m_HealthTxt, damage));
        public void SetHealth(float health) => it.ShowStrength(new(health, it.m_DamageTxt));
        /// <summary>Does nothing: no card is shown without an object of its own.</summary>
        public void SetCard(StructRobotBasicInfo info) { }
        /// <summary>Shows the robot's strength with a synergy of its own team. The other side's cards show what that makes of them.</summary>
        public void ReflectAPS(List<RobotCardHandler>? opponentRobots, ePassiveSkills skill_id)
        {
            // The same skill goes in by two different ways: as the team's own for this card, and
            // as the rivals' for the cards of the other side. Without a list of opponents, this
            // card alone changes.
            ShowWith(it, own: skill_id);
            opponentRobots?.ForEach(card => ShowWith(card, rivals: skill_id));
        }
        /// <summary>Shows the robot's own strength again; of a rival, that at level 1.</summary>
        public void ResetAPS()
        {
            // The var pattern matches whatever it gets and is there to name Info, so the card's
            // type alone chooses the branch.
            if (it.type == eCardType.Opponent && it.RobotName.Info is var info)
                it.ShowStrength(new(info.health, info.damage));
            else
                ShowWith(it);
        }
    }

    /// <summary>
    /// Shared by ReflectAPS and ResetAPS. With both skills left at None it shows the current
    /// strength without a synergy.
    /// </summary>
    static void ShowWith(RobotCardHandler card, ePassiveSkills own = ePassiveSkills.None, ePassiveSkills rivals = ePassiveSkills.None)
    {
        // A player's card brings its own robot. An opponent's is looked up by name among the
        // fight's rivals, except under HiddenRivals, where null keeps the card from showing
        // numbers that are meant to stay hidden.
        RobotCardInfo? robot = card.type != eCardType.Opponent ? card.m_PlayerRobotCardInfo
            : CurrentFight.Now.Rules.ContainsKey(SpecialRule.HiddenRivals) ? null : CurrentFight.Now.Rivals.Find(rival => rival.m_eRobotName == card.RobotName);
        // Without a robot the card keeps what it shows already.
        if (robot != null)
            card.ShowStrength(PassiveSkills.Instance.WithSynergies(robot.CurrentAPS, own, rivals));
    }

    extension(SupportCardHandler it)
    {
        public Sprite? percentage_bg => it.Node.Search("percentage_bg")?.Get<Sprite>();
        /// <summary>Does nothing: no support card has a battery.</summary>
        public void SetEnergyLevel(int level) { }
        /// <summary>Does nothing: no support card is made from a robot.</summary>
        public void SetCard(StructRobotBasicInfo info) { }
        public void SetCardIcon(Node card, StructSupportCard info, eCardType type) => it.SetCardIcon(info);
    }

    extension(PackCardHandler it)
    {
        // The node must carry the exact name of an ePackCardID member, capitals included, or the
        // parse throws. Renaming such a node in a layout breaks this.
        public ePackCardID type => Enum.Parse<ePackCardID>(it.Node.Name);
        public Node? scrach_line => it.Node.Search("scrach_line");
    }
    extension(PricedCard it) { public Node? off_batch_bg => it.Node.Search("off_batch_bg"); }
    extension(BuffCardHandler it) { public Node off_batch_bg => it.Node["off_batch_bg"]; }

    extension(SynergyPackHandler it)
    {
        // Both badges are looked up inside the purchase details, not from the top of the card.
        public Node off_batch_bg => it.puchase_details["off_batch_bg"];
        public Node digi_off_batch_bg => it.puchase_details["digi_off_batch_bg"];
    }

    extension(BigRobotCardHandler it)
    {
        public Slider energy_bar => it.m_EnergyBar;
        public void LoadVFX(int i) => it.LoadVFX();
    }

    /// <summary>What support cards add to a value, which contains it already.</summary>
    static float Boosted(RobotCardInfo card, float now, eSupportCardType type)
    {
        // Support cards help the player's robots alone, so for others the share, and with it the
        // result, is 0.
        float share = card is PlayerRobotCardInfo ? SupportCardInfo.BoostFor(card.m_eRobotName, type) : 0;
        // The value already contains the boost, being the plain value times (1 + share). Dividing
        // by that gives the plain value, and times share gives the added part: 125 with a share of
        // 0.25 is 100 plain and 25 added.
        return now * share / (1 + share);
    }

    extension(APS strength)
    {
        // Works on the APS object itself, so everyone who holds the same object sees the new
        // numbers; so do the four methods below.
        public void UpdateHealthAndDamage(float armor, float power) => (strength.Armor, strength.Power) = (armor, power);
        public void IncreaseHealthByPercentage(float percentage) => strength.Armor += strength.Armor * percentage;
        public void IncreaseDamageByPercentage(float percentage) => strength.Power += strength.Power * percentage;
        // The share is taken of the present value, so a decrease does not undo an equal increase:
        // 100 raised by 0.2 is 120, and lowered by 0.2 is then 96.
        public void DecreaseHealthByPercentage(float percentage) => strength.Armor -= strength.Armor * percentage;
        public void DecreaseDamageByPercentage(float percentage) => strength.Power -= strength.Power * percentage;
    }

    extension(SpecialPower it)
    {
        // Appends without looking for an entry of the same type, so a second call with that type
        // gives a second entry.
        public void AddData(eSpecialPowerType type, int damageLevel, string name) => it.SpecialPowerInfoList.Add(new(type) { DamageLevel = damageLevel, m_strSPName = name });
        public List<SpecialPowerData> m_objSpecialPowerInfoList => it.SpecialPowerInfoList;
        public eSpecialPowerType m_eMaxSPUnlockLevel { get => it.MaxSPUnlockLevel; set => it.MaxSPUnlockLevel = value; }

        public void PrintData()
        {
            Log.Debug($"MaxSPUnlockLevel : {it.MaxSPUnlockLevel}");
            it.SpecialPowerInfoList.ForEach(special => special.Print());
        }
    }

    extension(Globals)
    {
        public static void SetCardLevelVisable(Node? card, bool isVisible) => Show(card, "level", isVisible);

        /// <summary>Shows or hides the battery, which shares its place with the price.</summary>
        public static void SetCardEnergyBarVisable(Node? card, bool isVisible)
        {
            // The two parts get opposite values, so that one of them fills the shared place.
            Show(card, "energy", isVisible);
            Show(card, "price_value", !isVisible);
        }

        /// <summary>Shows or hides the promotion star, which shares its place with the battery.</summary>
        public static void SetCardPromotionVisable(Node? card, bool isVisible)
        {
            Show(card, "star", isVisible);
            // Star on means battery off, which in turn puts the price on. SetCardEnergyBarVisable
            // by itself leaves the star alone, so use this method when the star may be showing.
            Globals.SetCardEnergyBarVisable(card, !isVisible);
        }
    }

    static void Show(Node? card, string part, bool isVisible)
    {
        // A missing card or part is passed over quietly, so callers can hand in cards that lack
        // some of these parts.
        if (card?.Search(part) is { } found)
            found.On = isVisible;
    }
}

/// <summary>Whom a support card helps.</summary>
public enum eSupportCardInfluenceType { All_Robots, Catagery_Robots }
