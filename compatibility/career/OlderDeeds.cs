using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Compatibility;

/// <summary>Older scripts tell an achievement one thing at a time, as text. Here it becomes the record of a fight in which nothing else has happened.</summary>
static class OlderDeeds
{
    /// <summary>Whether it is done or not, or counts by itself. All others are told their total.</summary>
    public static bool IsDeed(ACHIEVEMENTS achievement) =>
        achievement is Neural_Linking or In_a_Hurry or Cutting_it_Close or Ultimate_Assault or (>= Skillfull and <= An_Ancient_Conflict);

    /// <param name="extras">Robots, a skill, or shares of health, with "$" between them.</param>
    /// <param name="level">The only level that it counts for, from 0. Most deeds count for any.</param>
    public static void Tell(ACHIEVEMENTS achievement, int figure, string? extras, int level)
    {
        if (achievement == Neural_Linking)
            AchievementsController.GetAchievementInfo(achievement)?.Judge(next => next.curlevel + 1 == level);
        else if (achievement == In_a_Hurry)
            AchievementsController.GetAchievementInfo(achievement)?.Judge(next => figure <= next.levelTargets[next.curlevel + 1]);
        else if (IsDeed(achievement))
            AchievementReports.TellDeeds(FightWith(achievement, figure, extras ?? "", level));
        else
            AchievementsController.SetAchievementProgress(achievement, figure);
    }

    static FightAnalysisData FightWith(ACHIEVEMENTS deed, int figure, string extras, int level)
    {
        string[] parts = extras.Split('$');
        ePassiveSkills skill = Strings.FindMember<ePassiveSkills>(extras) ?? ePassiveSkills.None;
        List<RobotCardInfo> team = deed is Robots_of_a_Feather or Cutting_it_Close ? [.. parts.Select(Card)] : [];
        FightAnalysisData fight = new(new CareerFight(default, team, reached: default)) { End = FightEnd.Won };
        switch (deed)
        {
            case Cutting_it_Close:
                foreach (RobotFightAnalysis robot in fight.Players)
                    robot.Health = Strings.ToFloat(parts[robot.Place]);
                break;
            case Ultimate_Assault:
                fight.Events.AddRange(Enumerable.Repeat(Beaten("", "", Strings.ToFloat(parts[0])), figure));
                if (level != 0)         // it did not end the fight
                    fight.Events.Add(Beaten("", "", 1) with { Move = eCharacterState.LP1 });
                break;
            case An_Ancient_Conflict:
                fight.Events.Add(Beaten(parts[0], parts.ElementAtOrDefault(1) ?? "", 1));
                break;
            case Skillfull:
                fight.KnockOutSkills.Add(skill);
                break;
            case Rejuvenate or Way_of_the_Robot_X:
                fight.Skills.AddRange(Enumerable.Repeat(skill, figure));
                break;
        }
        return fight;
    }

    static RingEvent Beaten(string player, string rival, float health) =>
        new(RingMoment.KnockedOut, new(Card(player), RobotType.PLAYER, 0), new(Card(rival), RobotType.OPPONENT, 0), eCharacterState.SP3, ByHealth: health);

    static RobotCardInfo Card(string robot) => new(Strings.ParseEnum(eRobotCardName.none, robot));
}
