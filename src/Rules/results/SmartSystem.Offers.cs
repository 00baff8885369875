using static Clankdown.Rules.eRobotCardName;
using static Clankdown.Rules.SmartSystem.eSmartSystemConditions;
using static Clankdown.Rules.SmartSystem.eSmartSystemSubConditions;

namespace Clankdown.Rules;

/// <content>What the rivals had and the player did not, and what helps: first what is in the garage, then what is on sale, then the usual price.</content>
public sealed partial class SmartSystem
{
    const int MostLevels = 3 * SpecialPowerData.MaxDamageLevel;

    /// <summary>The support cards that each robot has of its own.</summary>
    static readonly eSupportCardType[] OwnCards = [eSupportCardType.Damage, eSupportCardType.Health, eSupportCardType.Battery_Regeneration];

    /// <summary>Against which weakness helps what, in the order in which help is offered.</summary>
    public static readonly OrderedDictionary<eSmartSystemConditions, Remedy> Remedies = new()
    {
        [SILVER_CONDITION] = ForGrade(eRobotCardTypes.silver, crate: ePackCardID.GACHA_PACK_2),
        [GOLD_CONDITION] = ForGrade(eRobotCardTypes.gold, crate: ePackCardID.GACHA_PACK_1),
        [SUPPORT_CONDITION] = new(
            IsNeeded: (team, rivals) => rivals.Exists(rival => rival.HasSupport) && MissingSupport(team).Any(),
            InShop: team => FirstOf(MissingSupport(team).Select(card => ShopData.Find(card)))),
        [PROMOTE_CONDITION] = new(
            IsNeeded: (team, rivals) => rivals.Exists(IsPromoted) && team.Exists(MayRise),
            InGarage: team => team.Where(card => card.ExtraCards > 0).MaxBy(Strength),
            InShop: team => FirstOf(StrongestFirst(team.Where(MayRise)).Select(robot => ShopData.Find(robot)))),
        [SYNERGY_CONDITION] = new(
            IsNeeded: (team, rivals) => HasSynergy(rivals) && !HasSynergy(team),
            InShop: _ => new(BUY_SYNERGY_PACK, none, "")),
        [SP_UPGRADE_CONDITION] = new(
            IsNeeded: (team, _) => team.Exists(MayLearn),
            InShop: Upgrade),
    };

    /// <summary>One weakness after the other; after the last one the first again.</summary>
    void EvaluateFightLostCondition(List<PlayerRobotCardInfo> team, List<RivalRobotCardInfo> rivals)
    {
        eSmartSystemConditions[] met = [.. Remedies.Keys.Where(condition => isConditionMet(condition, team, rivals))];
        if (met.Length == 0)
            return;

        eSmartSystemConditions chosen = met.FirstOrDefault(condition => !conditionChecked[(int)condition], met[0]);
        conditionChecked[(int)chosen] = true;
        CheckCondition(chosen, team);
    }

    /// <summary>Whether the team has this weakness.</summary>
    public static bool isConditionMet(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team, List<RivalRobotCardInfo> rivals) =>
        Remedies[condition].IsNeeded(team, rivals);

    /// <summary>Chooses the help and offers it. What the player has already is named only once.</summary>
    public void CheckCondition(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team)
    {
        if (!Remedies.TryGetValue(condition, out Remedy? remedy))
        {
            Offer = null;
            return;
        }
        PlayerRobotCardInfo? owned = subConditionChecked[(int)condition] ? null : remedy.InGarage?.Invoke(team);
        subConditionChecked[(int)condition] |= owned != null;
        Help? help = owned == null ? remedy.InShop(team) : new(CARD_AVAILABLE, owned.m_eRobotName, $"{owned.m_eRobotName}");
        Offer = help == null ? null : help with { Weakness = condition };
    }

    /// <summary>The rivals have robots of a better grade.</summary>
    /// <param name="crate">May hold one, if none is cheaper now.</param>
    static Remedy ForGrade(eRobotCardTypes grade, ePackCardID crate) => new(
        IsNeeded: (team, rivals) => rivals.Exists(card => card.RobotCardType == grade) && team.Exists(card => card.RobotCardType != grade),
        InGarage: team => Stronger(grade, team),
        InShop: _ => OnSale(grade) ?? new(BUY_GACHA_PACK, none, $"{crate}"));

    /// <summary>The strongest robot of a grade, if it would be better than one of the team.</summary>
    static PlayerRobotCardInfo? Stronger(eRobotCardTypes grade, List<PlayerRobotCardInfo> team)
    {
        IEnumerable<PlayerRobotCardInfo> others = Saved.Game.Robots.Values.Except(team);
        return others.Where(card => card.RobotCardType == grade && Strength(card) > team.Min(Strength)).MaxBy(Strength);
    }

    /// <summary>The strongest robot of a grade that the player lacks and that is cheaper now.</summary>
    static Help? OnSale(eRobotCardTypes grade)
    {
        IEnumerable<eRobotCardName> robots = RobotCatalogue.Instance.Of(grade).Where(robot => !robot.IsOwned && RobotVisibility.IsSold(robot));
        return FirstOf(robots.OrderByDescending(robot => robot.Info.Stats).Select(robot => ShopData.Find(robot)).Where(card => card is { IsDiscounted: true }));
    }

    /// <summary>The first of these cards that is for sale, but what is cheaper now comes before the others.</summary>
    static Help? FirstOf(IEnumerable<ShopData.ShopItemData?> cards)
    {
        if (cards.OfType<ShopData.ShopItemData>().Where(card => card.IsOnSale).OrderByDescending(card => card.IsDiscounted).FirstOrDefault() is not { } card)
            return null;

        eRobotCardName robot = card.SupportCard.Info?.Robot ?? card.Robot;
        return new(card.IsDiscounted ? BUY_CARD_ON_SALE : BUY_CARD, robot, card.m_ItemName);
    }

    /// <summary>An upgrade for the robot whose specials have the fewest levels. It offers the special that would come next if they were upgraded one after the other.</summary>
    static Help? Upgrade(List<PlayerRobotCardInfo> team)
    {
        if (team.Where(MayLearn).MinBy(Levels) is not { } card)
            return null;

        eSpecialPowerType special = (eSpecialPowerType)(Levels(card) / SpecialPowerData.MaxDamageLevel);
        return new(BUY_CARD, card.m_eRobotName, $"{special}");
    }

    static IEnumerable<eRobotCardName> StrongestFirst(IEnumerable<PlayerRobotCardInfo> team) => team.OrderByDescending(Strength).Select(card => card.m_eRobotName);

    static float Strength(RobotCardInfo card) => card.CurrentAPS.Stats;

    static bool IsPromoted(RobotCardInfo card) => card.RobotRank > eRobotRanks.Normal;

    static bool MayRise(RobotCardInfo card) => (int)card.RobotRank < GameCalculation.MaxPromotionsAvailable;

    static int Levels(RobotCardInfo card) => card.m_objSpecialPower.SpecialPowerInfoList.Sum(special => special.DamageLevel);

    static bool MayLearn(RobotCardInfo card) => Levels(card) < MostLevels;

    static bool HasSynergy(IEnumerable<RobotCardInfo> cards) => cards.Synergy != ePassiveSkills.None;

    static IEnumerable<eSupportCardID> MissingSupport(List<PlayerRobotCardInfo> team) =>
        OwnCards.SelectMany(kind => StrongestFirst(team).Select(robot => robot.SupportCard(kind))).Where(card => !card.IsOwned);

    /// <summary>What helps against a weakness.</summary>
    /// <param name="IsNeeded">Whether the player's team has the weakness, against these rivals.</param>
    /// <param name="InShop">What the player can buy. None if nothing is for sale.</param>
    /// <param name="InGarage">A robot that the player has already, and that would help.</param>
    public sealed record Remedy(
        Func<List<PlayerRobotCardInfo>, List<RivalRobotCardInfo>, bool> IsNeeded,
        Func<List<PlayerRobotCardInfo>, Help?> InShop,
        Func<List<PlayerRobotCardInfo>, PlayerRobotCardInfo?>? InGarage = null);
}
