using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>The career of a player in the running game, who spends what each fight pays. Its menus are left out.</summary>
static class SimulatedCareer
{
    /// <summary>Begins the career of a new player, after the lessons, or goes on with it.</summary>
    public static void Begin()
    {
        GameInitializer.Initialize();
        Course.Now.Lesson = Lesson.Over;
    }

    /// <summary>Fights the next fight.</summary>
    public static Duel Fight(HeadlessHost host, FightBot player)
    {
        CareerPlace place = Enter();
        App.Current.Load($"{Fights.Chosen!.Arena}");
        Duel duel = Duel.Play(host, player);
        if (!duel.IsOver)
            throw new InvalidOperationException($"the fight {place} does not end");

        Spend(place, duel.IsWon);
        return duel;
    }

    /// <summary>Wins the next fight without fighting: the game's own rules settle it. Only the next rivals become no tougher.</summary>
    public static void Win()
    {
        CareerPlace place = Enter();
        Fights.Last = new(Fights.Chosen!) { End = FightEnd.Won };
        FightResult.Pay(Fights.Last);
        Career.Handicap = 0;
        Spend(place, isWon: true);
    }

    static CareerPlace Enter()
    {
        CareerPlace place = Career.Playing;
        QuestSystem.Instance.TurnTo(place.Works);
        Fights.Chosen = Career.FightAt(place);
        return place;
    }

    static void Spend(CareerPlace place, bool isWon)
    {
        if (isWon)
            Collect(place);
        Errands.Run(place.Works, hasLost: !isWon);
    }

    /// <summary>Collects the rewards for a won fight, and those of achievements. The tasks of a works pay theirs spread evenly over its ladders.</summary>
    static void Collect(CareerPlace won)
    {
        FightRewardSystem rewards = FightRewardSystem.Instance;
        foreach (StructFightReward reward in rewards.m_FightRewardList.Where(reward => reward.Place == won))
        {
            rewards.updateRewardData(reward);
            rewards.ProcessReward(reward);
        }
        foreach (Achievement achievement in AchievementsController.achievements)
            while (achievement.HasReward)
                Presents.ClaimAchievement(achievement.Mission);

        Quest[] tasks = [.. QuestSystem.Instance.GetQuestSection(won.Works)!.questSetList.SelectMany(set => set.QuestList)];
        foreach ((int number, Quest task) in tasks.Index())
            if (won.EndsLadder && number * won.WorksInfo.m_iNoOfLadders / tasks.Length == won.Ladder)
                task.Terms.Reward?.Give(eProcessType.GRINDED);
    }
}
