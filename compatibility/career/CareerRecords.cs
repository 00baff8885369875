/*
 * Adds older names to the career's tiers, ladders, fights and rivals as extension members that
 * work their values out from the present records. The numbers of tiers, ladders and fights come
 * from their places in Career.AllWorks, unless a script has set others through Attached.
 * StructOpponenetRobotInfo wraps a rival's card, so reading and writing go straight to that card.
 * The Describe methods call one another from tier to ladder to fight to rival and join it all into
 * one text.
 */
namespace Clankdown.Compatibility;

/// <summary>What the records of the career once had, too: their numbers, a row for each rival, and a text with all values.</summary>
public static class CareerRecords
{
    extension(StructTierInfo tier)
    {
        public eTiers m_eTierNumber
        {
            // The place is looked up on each read, even if a number was set. The first tier gives
            // 0, and one that is not in the list gives -1.
            get => Attached.Get(tier, (eTiers)Career.AllWorks.IndexOf(tier));
            set => Attached.Set(tier, value);
        }

        // The text holds one line for the tier, then its experience rows, then its ladders with
        // their fights. The spaces before line breaks are part of the format.
        public string Describe() =>
            $"m_eTierNumber {tier.m_eTierNumber} m_iNoOfLadders {tier.m_iNoOfLadders} \n"
            + string.Concat(tier.m_ListLevelBasedXpInfo.Select(row => row.Describe() + "\n"))
            + string.Concat(tier.m_ListCurrentladderInfo.Select(ladder => ladder.Describe() + "\n"));
    }

    extension(LevelBasedXp row)
    {
        // Invariant keeps the decimal point whatever the language of the system: 1.5 is never
        // written "1,5".
        public string Describe() => FormattableString.Invariant($"levelUpTo {row.levelUpTo} xpMulFac {row.xpMulFac} ");
    }

    extension(StructLadderInfo ladder)
    {
        public eLadders m_iLadderNumber
        {
            // IndexOf gives -1 for each tier without the ladder, so Max finds the place in the
            // tier that has it: -1, 2, -1 gives 2. With no tiers at all, Max throws.
            get => Attached.Get(ladder, (eLadders)Career.AllWorks.Max(tier => tier.m_ListCurrentladderInfo.IndexOf(ladder)));
            set => Attached.Set(ladder, value);
        }

        /// <summary>The first rival of the last fight.</summary>
        public eRobotCardName m_eMiniBossName => ladder.m_ListFightInfo is [.., { Rivals: [var first, ..] }] ? first.m_eRobotName : eRobotCardName.none;

        // The three properties are places 0 to 2 of what GameModifier.Of makes from the ladder's
        // rules and mind. A place beyond the end gives a new, empty modifier, so callers get no
        // null.
        public GameModifier m_gameModifier_1 => ladder.Modifier(0);
        public GameModifier m_gameModifier_2 => ladder.Modifier(1);
        public GameModifier m_gameModifier_3 => ladder.Modifier(2);
        GameModifier Modifier(int place) => GameModifier.Of(ladder.Rules, ladder.Mind).ElementAtOrDefault(place) ?? new();

        public string Describe() =>
            $"m_iLadderNumber {ladder.m_iLadderNumber} m_iNoOfFights {ladder.m_iNoOfFights} m_iEnergyCost {ladder.m_iEnergyCost} m_eMiniBossName {ladder.m_eMiniBossName} "
            + $"m_iBonousCoins {ladder.m_iBonousCoins} m_eArena {ladder.m_eArena} "
            + $"m_gameModifier_1 {ladder.m_gameModifier_1} m_gameModifier_2 {ladder.m_gameModifier_2} m_gameModifier_3 {ladder.m_gameModifier_3} \n"
            + string.Concat(ladder.m_ListFightInfo.Select(fight => fight.Describe() + "\n"));
    }

    extension(CFight fight)
    {
        // Only the first rule counts here, and a fight without rules gives a new, empty modifier.
        public GameModifier m_gameModifier => GameModifier.Of(fight.Rules, null).FirstOrDefault() ?? new();
        // Made from the key of the first rule, with "_text" added; empty if there are no rules.
        public string m_gameModifierTextId => fight.Rules.Count > 0 ? $"{fight.Rules.GetAt(0).Key}_text" : "";
    }

    extension(StructFightInfo fight)
    {
        public eFightNumber m_efightNumber
        {
            // Works as for ladders, but over the ladders of all tiers: only the one with this
            // fight gives a place of 0 or more.
            get => Attached.Get(fight, (eFightNumber)Career.AllWorks.SelectMany(tier => tier.m_ListCurrentladderInfo)
                .Max(ladder => ladder.m_ListFightInfo.IndexOf(fight)));
            set => Attached.Set(fight, value);
        }

        public int m_iNoOfOpponents => fight.Rivals.Count;
        // Each read makes a new list of new wrappers around the same cards. Setting a value in a
        // wrapper changes the rival, but adding to or removing from the list does not change the
        // fight.
        public List<StructOpponenetRobotInfo> m_ListOpponenetRobotInfo => fight.Rivals.ConvertAll(card => new StructOpponenetRobotInfo(card));

        public string Describe() =>
            $"m_efightNumber {fight.m_efightNumber} m_iNoOfOpponents {fight.m_iNoOfOpponents} m_iMaxXPGainInFight {fight.m_iMaxXPGainInFight} m_iCoinsGain {fight.m_iCoinsGain} \n"
            + string.Concat(fight.m_ListOpponenetRobotInfo.Select(robot => robot + "\n"));
    }
}

/// <summary>One rival robot of a fight, by the names of its columns in the older files. Its card has the values.</summary>
public sealed class StructOpponenetRobotInfo(RivalRobotCardInfo card)
{
    public eRobotCardName m_eRobotName => card.m_eRobotName;
    public eRobotCardTypes m_eCardType { get => card.RobotCardType; set => card.m_eRobotCardType = value; }
    public int m_iLevel { get => card.CurrentLevel; set => card.CurrentLevel = value; }
    public eRobotRanks m_iPromotions { get => card.RobotRank; set => card.RobotRank = value; }
    /// <summary>
    /// The card keeps fractions, but the cast cuts them off: 120.7 reads as 120. Writing back what
    /// was read therefore loses the fraction.
    /// </summary>
    public int m_iHealth { get => (int)card.BaseAPS.Armor; set => card.BaseAPS.Armor = value; }
    public int m_iDamage { get => (int)card.BaseAPS.Power; set => card.BaseAPS.Power = value; }
    /// <summary>
    /// The names count specials from 1 and the list counts from 0, so SP1 is place 0. The setter
    /// needs that entry to be there already.
    /// </summary>
    public int m_iSP1_level { get => card.m_objSpecialPower.GetDamageLevel(0); set => card.m_objSpecialPower.SpecialPowerInfoList[0].DamageLevel = value; }
    public int m_iSP2_level { get => card.m_objSpecialPower.GetDamageLevel(1); set => card.m_objSpecialPower.SpecialPowerInfoList[1].DamageLevel = value; }
    public int m_iSP3_level { get => card.m_objSpecialPower.GetDamageLevel(2); set => card.m_objSpecialPower.SpecialPowerInfoList[2].DamageLevel = value; }
    public AI_Type m_tagTypeInitial { get => card.m_tagTypeInitial; set => card.m_tagTypeInitial = value; }
    public AI_Type m_tagTypeAfter { get => card.m_tagTypeAfter; set => card.m_tagTypeAfter = value; }
    /// <summary>
    /// The list holds only the cards there are, so a missing first or second one reads as None
    /// instead of failing.
    /// </summary>
    public eOpponentSupportCard m_eSupportCard_1 => card.SupportCards is [var first, ..] ? first : eOpponentSupportCard.None;
    public eOpponentSupportCard m_eSupportCard_2 => card.SupportCards is [_, var second, ..] ? second : eOpponentSupportCard.None;

    /// <summary>
    /// Goes through the properties above, so armour and power appear as whole numbers.
    /// </summary>
    public override string ToString() =>
        $"m_eRobotName {m_eRobotName} m_eCardType {m_eCardType} m_iLevel {m_iLevel} m_iPromotions {m_iPromotions} m_iHealth {m_iHealth} m_iDamage {m_iDamage} "
        + $"m_iSP1_level {m_iSP1_level} m_iSP2_level {m_iSP2_level} m_iSP3_level {m_iSP3_level} m_tagTypeInitial {m_tagTypeInitial} m_tagTypeAfter {m_tagTypeAfter} "
        + $"m_eSupportCard_1 {m_eSupportCard_1} m_eSupportCard_2 {m_eSupportCard_2} ";
}
