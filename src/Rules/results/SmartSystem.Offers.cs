using static Clankdown.Rules.eRobotCardName;
using static Clankdown.Rules.eSmartSystemConditions;
using static Clankdown.Rules.SmartSystem.eSmartSystemSubConditions;

namespace Clankdown.Rules;

/// <content>What the rivals had and the player did not, and what helps: first what is in the garage, then what is on sale, then the usual price.</content>
public sealed partial class SmartSystem
{
    const int MostLevels = 3 * SpecialPowerData.MaxDamageLevel;

    /// <summary>Cards that were made for one robot, by their names in the catalogue.</summary>
    static readonly string[] MadeForOne = ["_DamageCard", "_HealthCard", "_BatteryRegenCard"];

    /// <summary>One weakness after the other, in the order of the balance; after the last one the first again.</summary>
    public void EvaluateFightLostCondition()
    {
        List<PlayerRobotCardInfo> team = Garage.Instance.Team;
        List<eSmartSystemConditions> met = GameCalculation.Instance.smartSystemPriotities
            .FindAll(condition => isConditionMet(condition, team, ChosenFight.Now.Rivals));
        if (met.Count == 0)
            return;

        eSmartSystemConditions chosen = met[Math.Max(0, met.FindIndex(condition => !conditionChecked.ContainsKey(condition)))];
        conditionChecked[chosen] = 1;
        CheckCondition(chosen, team.ConvertAll(card => card.m_eRobotName));
    }

    public static bool isConditionMet(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team, List<RobotCardInfo> rivals) => Look(condition, team, rivals).IsMet;

    /// <summary>Chooses the help and offers it. What the player has already is named only once.</summary>
    public void CheckCondition(eSmartSystemConditions condition, List<eRobotCardName> team)
    {
        (_, PlayerRobotCardInfo? owned, Offer) = Look(condition, [.. team.Select(Garage.Instance.Find).OfType<PlayerRobotCardInfo>()], ChosenFight.Now.Rivals);
        if (owned != null && subConditionChecked.TryAdd(condition, 1))
            Offer = new(condition, CARD_AVAILABLE, owned.m_eRobotName, $"{owned.m_eRobotName}");
        if (Offer == null)
            return;

        SaveToPrefs();
        Offered?.Invoke();
    }

    /// <summary>All that a team can lack: whether it does, which robot of the player's would help, and what the shop has for it.</summary>
    static (bool IsMet, PlayerRobotCardInfo? Owned, Help? ToBuy) Look(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team, List<RobotCardInfo> rivals)
    {
        return condition switch
        {
            GOLD_CONDITION => (OnlyRivalsHave(eRobotCardTypes.gold), Stronger(eRobotCardTypes.gold), OnSale(eRobotCardTypes.gold) ?? Crate(ePackCardID.GACHA_PACK_1)),
            SILVER_CONDITION => (OnlyRivalsHave(eRobotCardTypes.silver), Stronger(eRobotCardTypes.silver), OnSale(eRobotCardTypes.silver) ?? Crate(ePackCardID.GACHA_PACK_2)),
            SYNERGY_CONDITION => (HasSynergy(rivals) && !HasSynergy(team), null, new(condition, BUY_SYNERGY_PACK, none, "")),
            PROMOTE_CONDITION => (rivals.Exists(IsPromoted) && team.Exists(MayRise), team.Where(card => card.ExtraCards > 0).MaxBy(Strength), Card(team.Where(MayRise), "")),
            SUPPORT_CONDITION => (HaveRivalsSupport() && team.Exists(LacksSupport), null, Card(team, MadeForOne)),
            SP_UPGRADE_CONDITION => (team.Exists(MayLearn), null, Upgrade()),
            _ => default,
        };

        bool OnlyRivalsHave(eRobotCardTypes grade) => rivals.Exists(card => card.RobotCardType == grade) && !team.TrueForAll(card => card.RobotCardType == grade);

        PlayerRobotCardInfo? Stronger(eRobotCardTypes grade) =>
            Garage.Instance.Robots.Values.Except(team).Where(card => card.RobotCardType == grade && Strength(card) > team.Min(Strength)).MaxBy(Strength);

        Help? OnSale(eRobotCardTypes grade) =>
            RobotCatalogue.Instance.Of(grade).Where(robot => Garage.Instance.Find(robot) == null && RobotVisiblityHandler.Instance.IsSold(robot) && IsDiscounted($"{robot}"))
                .OrderByDescending(robot => RobotCatalogue.Instance.Find(robot)!.Stats)
                .Select(robot => new Help(condition, BUY_CARD_ON_SALE, robot, $"{robot}")).FirstOrDefault();

        Help Crate(ePackCardID crate) => new(condition, BUY_GACHA_PACK, none, $"{crate}");

        // for the strongest robot, but what is on sale comes first
        Help? Card(IEnumerable<PlayerRobotCardInfo> robots, params string[] kinds) =>
            (from kind in kinds
             from card in robots.OrderByDescending(Strength)
             let item = card.m_eRobotName + kind
             where !HasSupport(item) && ShopData.Instance.IsReadyForSale(item)
             orderby IsDiscounted(item) descending
             select new Help(condition, IsDiscounted(item) ? BUY_CARD_ON_SALE : BUY_CARD, card.m_eRobotName, item)).FirstOrDefault();

        // for the robot whose specials are weakest; the number of the special says how weak
        Help? Upgrade() => team.Where(MayLearn).MinBy(Levels) is { } card
            ? new(condition, BUY_CARD, card.m_eRobotName, $"{(eSpecialPowerType)(Levels(card) / SpecialPowerData.MaxDamageLevel)}") : null;
    }

    static float Strength(RobotCardInfo card) => card.CurrentAPS.Stats;

    static bool IsPromoted(RobotCardInfo card) => card.RobotRank > eRobotRanks.Normal;

    static bool MayRise(RobotCardInfo card) => (int)card.RobotRank < GameCalculation.MaxPromotionsAvailable;

    static int Levels(RobotCardInfo card) => card.m_objSpecialPower.SpecialPowerInfoList.Sum(special => special.DamageLevel);

    static bool MayLearn(RobotCardInfo card) => Levels(card) < MostLevels;

    static bool HasSynergy(IEnumerable<RobotCardInfo> cards) => PassiveSkills.Instance.SynergyOf(cards) != ePassiveSkills.None;

    static bool HaveRivalsSupport() => Career.Playing.FightInfo.Opponents.Any(rival => rival.SupportCards.Any(card => card != eOpponentSupportCard.None));

    static bool LacksSupport(RobotCardInfo card) => !Array.TrueForAll(MadeForOne, kind => HasSupport(card.m_eRobotName + kind));

    static bool HasSupport(string item) => Strings.TryParseMember(item, out eSupportCardID card) && SupportCardInfo.Instance.IsPlayerHaveThisCard(card);

    static bool IsDiscounted(string item) => ShopData.Instance.IsItemDiscounted(item);
}
