namespace Clankdown.Compatibility;

/// <summary>
/// The selected fight of a challenge once was four places in the lists of what the player sees. Now the fight itself knows where it belongs:
/// the places are looked up, and setting one selects the first fight there.
/// </summary>
public static class ChallengeNames
{
    extension(Categories it)
    {
        public eTiers m_ModeUnlockTier { get => (eTiers)it.OpensAt.Works; set => it.OpensAt = it.OpensAt with { Works = (int)value }; }
        public eLadders m_ModeUnlockLadder { get => (eLadders)it.OpensAt.Ladder; set => it.OpensAt = it.OpensAt with { Ladder = (int)value }; }
        public bool IsChallengeModeUnlock() => Career.Reached >= it.OpensAt;

        /// <summary>The fight of a challenge that the player has entered, or that a script has selected.</summary>
        public CFight? Selected
        {
            get => (Fights.Chosen as ChallengeFight)?.Info;
            set => Fights.Chosen = value == null ? null : CurrentFight.ChallengeAt(value);
        }

        public List<CCategory> m_VisibleCategories { get => it.GetVisibleCategories(); set { } }
        public int m_iCurrentSelectedCategory { get => it.Place[0]; set => it.Choose(0, value); }
        public int m_iCurrentSelectedGroup { get => it.Place[1]; set => it.Choose(1, value); }
        public int m_iCurrentSelectedChallenge { get => it.Place[2]; set => it.Choose(2, value); }
        public int m_iCurrentSelectedFight { get => it.Place[3]; set => it.Choose(3, value); }
        public CFight? GetChallengeCurrentFightData() => it.Selected ?? it.FightAt([0, 0, 0, 0]);
        public CChallenge? GetActiveChallengeData() => it.GetChallengeCurrentFightData()?.Challenge;

        internal void ChooseSelected()
        {
            if (it.GetChallengeCurrentFightData() is { } fight)
                Fights.Chosen = CurrentFight.ChallengeAt(fight);
        }

        int[] Place
        {
            get
            {
                if (it.Selected is not { Challenge: var challenge } fight)
                    return [0, 0, 0, 0];

                List<List<CChallenge>> groups = challenge.Category.m_VisibleGroup;
                int group = groups.FindIndex(group => group.Contains(challenge));
                return [it.GetVisibleCategories().IndexOf(challenge.Category), group, groups.ElementAtOrDefault(group)?.IndexOf(challenge) ?? -1, fight.Number];
            }
        }

        void Choose(int level, int value) => it.Selected = it.FightAt([.. it.Place.Take(level), value, 0, 0, 0]) ?? it.Selected;

        CFight? FightAt(int[] place) => it.GetVisibleCategories().ElementAtOrDefault(place[0])?.m_VisibleGroup.ElementAtOrDefault(place[1])?
            .ElementAtOrDefault(place[2])?.m_fights.ElementAtOrDefault(place[3]);
    }

    extension(CCategory it)
    {
        /// <summary>What it shows is looked up whenever it is asked for.</summary>
        public void UpdateVisibleGroups() { }
        public int m_iNoOfGroups => it.m_groups.Count;
        public int GetVisibleGroupsCount() => it.m_VisibleGroup.Count;
        public List<CChallenge> GetVisibleChallenges(int groupId) => it.m_groups[groupId];
    }

    extension(ChallengesQNA)
    {
        public static void SendQNA(string aEventName, string aAction1 = "", string aAction2 = "") =>
            ChallengesQNA.SendQNA(Categories.Instance.GetChallengeCurrentFightData()!, aEventName, aAction1, aAction2);
        public static bool GetRewardData(string aChKey, int aFtIdx, int id) =>
            CurrentFight.Record.RewardsWon[id] || ChallengePrefs.HasPlayerWonRewardFor(aChKey, aFtIdx, id);
    }

    extension(ChallengePrefightScreen) { public static bool IsEnergySufficientForFight() => Saved.Game.Team.TrueForAll(robot => robot.Energy.Level >= 2); }
    extension(CFight it) { public StructFightInfo m_FightInfo => it; }
    extension(CRewardConditions it)
    {
        public static CRewardConditions Instance => new(CurrentFight.Record);
        /// <summary>Only judges: the game records what was won, and pays for it, at the end of the fight.</summary>
        public bool[] checkRewardConditions() => [.. (CurrentFight.Record.Chosen as ChallengeFight)?.Info.m_rewards.Select(it.IsMet) ?? []];
        public bool[] m_RewardCompleted => CurrentFight.Record.RewardsWon;
        public int RewardRecievedCount() => CurrentFight.Record.RewardsWon.Count(isWon => isWon);
        public void ResetReward() => Array.Clear(CurrentFight.Record.RewardsWon);
    }
    extension(FightResult it)
    {
        /// <summary>The robot learns again, and its new figures take the place of the old ones in the result.</summary>
        public void UpadateParams(PlayerRobotCardInfo? robot, DisplayParam? shown)
        {
            if (robot != null && Array.IndexOf(it.Robots, shown) is >= 0 and var place)
                it.Robots[place] = it.Teach(robot);
        }

        public void UpadateParamsForChallenges(PlayerRobotCardInfo? robot, DisplayParam? shown) => it.UpadateParams(robot, shown);
    }
}
