namespace Clankdown.Rules;

/// <content>Chooses the robots and conditions of an exhibition.</content>
public sealed partial class DailyExhibitionSystem
{
    static readonly int[] UsualRewards = [500, 1000, 1500, 2000];

    /// <summary>Game variables can tune it; invalid values are ignored.</summary>
    void ReadVariables()
    {
        const float UsualLevel = 0.7f, UsualGrowth = 0.2f;
        const int UsualCost = 5, UsualLimit = 12, RobotsOfFight = 2, UsualOffers = 50, UsualPause = 2;

        _rewards = [.. (GameVariables.Get("des_rewards") ?? "").Split('_').Select(Strings.ToInt).Where(reward => reward > 0)];
        if (_rewards.Count == 0)
            _rewards = [.. UsualRewards];
        _level = Tuned("des_level_percentage", UsualLevel, value => value is > 0 and <= 1);
        preponeCost = Tuned("des_prepone_cost", UsualCost, value => value > 0);
        _growth = Tuned("des_prepone_incr_percentage", UsualGrowth, value => value > 0);
        _growthOfWorks = Tuned("des_works_growth", 0f, value => value > 0);
        _robotsUntilReset = RobotsOfFight * Tuned("des_fights_reset_limit", UsualLimit, value => value > 0);
        OfferPercent = Tuned("exhi_offer_probability", UsualOffers, value => value >= 0);
        FightsBetweenOffers = Tuned("exhi_offer_fight_delay", UsualPause, value => value >= 0);
        _difficulty = Enum.TryParse(GameVariables.Get("des_difficulty_tier")?.Trim(),
            ignoreCase: true, out eTiers tier) && tier is >= eTiers.Tier1 and <= eTiers.Tier9
            ? tier : eTiers.Tier5;

        static T Tuned<T>(string variable, T usual, Predicate<T> isValid) where T : struct, IParsable<T> =>
            T.TryParse(GameVariables.Get(variable)?.Trim(), null, out T value) && isValid(value) ? value : usual;
    }

    /// <summary>
    /// The best robots that the player does not have, first those that are on offer. Robots shown recently are left out.
    /// The second search of a list may find the same robot again: it then fights another one of its kind.
    /// </summary>
    (eRobotCardName Player, eRobotCardName Opponent) DrawRobots()
    {
        eRobotCardName player = eRobotCardName.none, opponent = eRobotCardName.none;
        List<eRobotCardName>[] grades =
            [.. new[] { eRobotCardTypes.gold, eRobotCardTypes.silver, eRobotCardTypes.bronze }.Select(RobotCatalogue.Instance.Of)];
        foreach (List<eRobotCardName> robots in grades)
        {
            Take(robots, robot => IsFree(robot) && !IsOwned(robot) && ShopData.Instance.IsItemDiscounted($"{robot}"));
            Take(robots, robot => IsFree(robot) && !IsOwned(robot));
        }
        foreach (List<eRobotCardName> robots in grades)
            Take(robots, IsFree);
        return (player, opponent);

        void Take(List<eRobotCardName> robots, Func<eRobotCardName, bool> suits)
        {
            foreach (eRobotCardName robot in robots)
            {
                if (opponent != eRobotCardName.none)
                    return;

                if (!suits(robot))
                    continue;

                if (player == eRobotCardName.none)
                    player = robot;
                else
                    opponent = robot;
            }
        }

        bool IsFree(eRobotCardName robot) => !playedRobotList.Contains(robot) && ShopData.Instance.IsReadyForSale($"{robot}");

        static bool IsOwned(eRobotCardName robot) => PlayerGameData.Instance.GetRobotCardQuantity(robot) > 0;
    }
}
