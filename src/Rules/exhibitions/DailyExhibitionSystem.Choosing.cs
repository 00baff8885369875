namespace Clankdown.Rules;

/// <content>Chooses the robots and conditions of an exhibition.</content>
public sealed partial class DailyExhibitionSystem
{
    static readonly int[] UsualRewards = [500, 1000, 1500, 2000];

    /// <summary>The live services can tune it; invalid values are ignored.</summary>
    void ReadVariables()
    {
        const float UsualLevel = 0.7f, UsualGrowth = 0.2f;
        const int UsualCost = 5, UsualLimit = 12, RobotsOfFight = 2;

        _rewards = [.. (PluginsManager.GetVariableValue("des_rewards") ?? "").Split('_').Select(Number<int>).Where(reward => reward > 0)];
        if (_rewards.Count == 0)
            _rewards = [.. UsualRewards];
        _level = Told<float>("des_level_percentage") is > 0 and <= 1 and var level ? level : UsualLevel;
        preponeCost = Told<int>("des_prepone_cost") is >= 1 and var cost ? cost : UsualCost;
        _growth = Told<float>("des_prepone_incr_percentage") is > 0 and var growth ? growth : UsualGrowth;
        _growthOfWorks = Told<float>("des_works_growth") is > 0 and var more ? more : 0;
        _robotsUntilReset = RobotsOfFight * (Told<int>("des_fights_reset_limit") is >= 1 and var limit ? limit : UsualLimit);
        _difficulty = Enum.TryParse(PluginsManager.GetVariableValue("des_difficulty_tier")?.Trim(),
            ignoreCase: true, out eTiers tier) && tier is >= eTiers.Tier1 and <= eTiers.Tier9
            ? tier : eTiers.Tier5;

        static T? Told<T>(string variable) where T : struct, IParsable<T> => Number<T>(PluginsManager.GetVariableValue(variable) ?? "");
        static T Number<T>(string text) where T : struct, IParsable<T> => T.TryParse(text.Trim(), Globals.ci, out T value) ? value : default;
    }

    /// <summary>
    /// The best robots that the player does not have, first those that are on offer. Robots shown recently are left out.
    /// The second search of a list may find the player's robot again: it then fights its like.
    /// </summary>
    (eRobotCardName Player, eRobotCardName Opponent) DrawRobots()
    {
        (eRobotCardName player, eRobotCardName opponent) = (eRobotCardName.none, eRobotCardName.none);
        GameProgressionController career = GameProgressionController.Instance;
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
                if (opponent != eRobotCardName.none)
                    return;
                else if (suits(robot))
                    (player, opponent) = player == eRobotCardName.none ? (robot, opponent) : (player, robot);
        }

        bool IsFree(eRobotCardName robot) => !playedRobotList.Contains(robot) && ShopData.Instance.IsReadyForSale($"{robot}");

        static bool IsOwned(eRobotCardName robot) => PlayerGameData.Instance.GetRobotCardQuantity(robot) > 0;
    }
}
