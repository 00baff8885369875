/*
 * Adds extra members to the career's achievements, challenge categories, help offers, result
 * screens and fight data, most of which pass on to the present classes or derive a value from
 * them. Categories looks things up by key, and ChallengePrefs, at the end, builds on its Find to
 * answer questions about won rewards. The SmartSystem members centre on its Offer: IncrementFight
 * counts a fight and shows the offer in HelpPopUp, the NavigateTo methods act on the player's
 * answer, and DismissScreen drops it. The ClearData methods empty a tier from its ladders down to
 * the rivals of their fights.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for the career, its challenges and achievements.</summary>
public static class CareerNames
{
    extension(Achievement achievement)
    {
        public int missionId => (int)achievement.Mission;
        public bool IsInSequenceAchievement() => OlderDeeds.IsDeed(achievement.Mission);
        // Achievements that OlderDeeds knows as deeds are left alone here; progress for those goes
        // through OlderDeeds.Tell, as in UpdateAchievementInfoWRTProgress.
        public void SetProgress(int progress)
        {
            if (!achievement.IsInSequenceAchievement())
                achievement.curPrgress = progress;
        }
        public void UpdateAchievementInfoWRTProgress(int progress, string? extraTarget, int level) =>
            OlderDeeds.Tell(achievement.Mission, progress, extraTarget, level);
        public static void ReportGameCenterAchievement(string id, double progress) => GameCenter.ReportProgress(id, progress);
        public static void UnhideAchievements(string id) => GameCenter.UnhideAchievement(id);
    }

    extension(Career)
    {
        // The healths of the player's robots travel as one text with $ between them, such as
        // 120$0$35 for three robots.
        public static void EvaluateAchievement() => Saved.Stats.AchievementWithLevelID(ACHIEVEMENTS.Cutting_it_Close, 1,
            string.Join('$', CurrentFight.Record.Players.Select(robot => robot.Health)), -1);
        /// <summary>Does nothing: the next one also counts the fight.</summary>
        public static void CheckForNewDifferentFights() { }
        public static void UpdateGameProgression() => Career.MoveOn(CurrentFight.InCareer);
    }

    extension(StatsData) { public static StatsData Instance => Saved.Stats; }

    /// <summary>
    /// gameCenterAchievementIds opens the table on each read and takes the third column in the
    /// order of the rows. A caller that counts in threes depends on that order, so rows must not be
    /// moved or left out.
    /// </summary>
    extension(AchievementsController)
    {
        /// <summary>Three levels of the first achievement, then those of the next.</summary>
        public static List<string> gameCenterAchievementIds => [.. GameTable.Open("AchievementData/achievement_ids.txt").Rows().Select(row => row[2])];
        public static List<string> gameCenterLeaderboardIds => [.. GameProfile.Boards];

        /// <summary>Reads a row of the older file: its name, three targets, three rewards, and their currency. Null if it has a mistake.</summary>
        public static Achievement? ReadAchievementInfo(TableRow row)
        {
            // Each position follows from the one before. With three levels the name is in column
            // 0, the targets in 1 to 3, the rewards in 4 to 6 and the currency in 7.
            const int Targets = 1, Rewards = Targets + Achievement.Levels, Currency = Rewards + Achievement.Levels;
            bool isGood = row.Enum(0, "achievement", out ACHIEVEMENTS mission);
            Achievement achievement = new(mission);
            // Results are gathered with &= and &, which do not stop at the first false as &&
            // would. So the remaining columns are still read after a mistake, and the row is
            // judged once at the end.
            isGood &= row.Enum(Currency, "currency", out achievement.coinType);
            for (int i = 0; i < Achievement.Levels; i++)
            {
                // A target may carry an extra part after a semicolon: "25;abc" gives the target 25
                // and the extra target "abc".
                string[] asked = row[Targets + i].Split(';');
                isGood &= row.Whole(asked[0], $"target of level {i + 1}", out achievement.levelTargets[i])
                    & row.Int(Rewards + i, $"reward of level {i + 1}", out achievement.levelRewards[i]);
                // Null when the cell has no semicolon.
                achievement.extraTargets[i] = asked.ElementAtOrDefault(1);
            }
            if (!isGood)
                return null;

            // Stored progress is loaded last, when targets and rewards are in place. A row with a
            // mistake has already returned null by then.
            achievement.LoadFromPrefs();
            return achievement;
        }

        /// <summary>Does nothing: they are read whenever they are needed.</summary>
        public static void LoadGameCenterIds() { }
        public static void SetAchievementProgress(ACHIEVEMENTS achievement, int progress, string? extraTarget, int level) =>
            OlderDeeds.Tell(achievement, progress, extraTarget, level);
        public static int GetNoOfAchievementCompleted() => AchievementsController.achievements.Count(achievement => achievement.IsCompleted);
        public static int GetRecentMissionsAccomplished() => AchievementsController.recentAchievementsAccomplished.Count;
        // Two things must hold: the last level is reached, which is index 2 of three, and
        // pendingReward is -1, the value that ResetAllMissions also sets. An achievement that is
        // not found counts as not completed.
        public static bool IsMissionCompleted(ACHIEVEMENTS achievement) =>
            AchievementsController.GetAchievementInfo(achievement) is { pendingReward: -1, curlevel: Achievement.Levels - 1 };
        /// <summary>Forgets what is stored; what is loaded goes on.</summary>
        public static void ClearPrevMissions() => AchievementsController.achievements.ForEach(achievement => Prefs.Delete("ACHIEVEMENT_" + achievement.name));
        public static void ClearRecentMissionsAccomplished() => AchievementsController.recentAchievementsAccomplished.Clear();

        /// <summary>Forgets what is loaded; what is stored comes back with the next start.</summary>
        public static void ResetAllMissions()
        {
            // A level of -1 stands before the first one, which is 0. Stored values are not touched
            // here but by ClearPrevMissions, so forgetting both takes both calls.
            foreach (Achievement achievement in AchievementsController.achievements)
                (achievement.curlevel, achievement.curPrgress, achievement.levelCompletion, achievement.pendingReward) = (-1, 0, 0, -1);
            AchievementsController.ClearRecentMissionsAccomplished();
        }
    }

    extension(Categories it)
    {
        public int CategoryCount() => it.m_categories.Count;
        public bool IsModeVisible() => true;
        public List<CCategory> GetCategoriesData() => it.m_categories;
        public int NoOfCategoriesVisible() => it.ListOfCategoriesVisible().Count;
        /// <summary>Looks through everything, and leaves it as it is.</summary>
        public void GetAllCategories() { }
        // The outer list is a copy, but the groups in it are the category's own lists, so changing
        // a group changes the category. An unknown key gives an empty list.
        public List<List<CChallenge>> GroupsInCategory(string key) => [.. it.Named(key)?.m_groups ?? []];
        public List<CChallenge> ChallengesInGroup(string catkey, int groupID) => it.Named(catkey)?.GetChallengesInGroup(groupID) ?? [];
        public List<CCategory> ListOfCategoriesVisible() => it.m_categories.FindAll(category => category.IsVisible);
        // Comparing with true turns the null of an unknown key into false.
        public bool IsCategoryUnlocked(string key) => it.Named(key)?.IsUnlocked == true;
        // The lookup behind the members here that take a category's key. It gives null for an
        // unknown key, which each of them turns into an empty or false answer.
        CCategory? Named(string key) => it.m_categories.Find(category => Strings.IsSame(category.m_sKey, key));
        public int GetTotalFights(string challangeKey) => it.GetRewardsInAllFightsInCh(challangeKey).Count;
        // One number for each fight, in the order of the fights, not a sum; GetTotalFights relies
        // on this when it counts the entries. An unknown challenge gives an empty list.
        public List<int> GetRewardsInAllFightsInCh(string challangeKey) => [.. it.Find(challangeKey)?.m_fights.Select(fight => fight.m_iNoOfRewards) ?? []];
        // Searches hidden and locked categories too, and takes the first challenge that fits.
        // ChallengePrefs uses it as well.
        internal CChallenge? Find(string key) => it.m_categories.SelectMany(category => category.challenges).FirstOrDefault(challenge => Strings.IsSame(challenge.m_skey, key));
    }

    extension(CCategory it)
    {
        // The grade decides between two conditions: without one the category opens by progress,
        // with one it asks for a robot of that grade.
        public string m_sUnlockConditioinKey => $"{(it.Grade == eRobotCardTypes.none ? eCategoryUnlockCondition.PROGRESSION : eCategoryUnlockCondition.ROBOT_REQUIRED)}";
        // Must follow the same choice as m_sUnlockConditioinKey, because the key tells how to read
        // this value. Works 2 and ladder 3 give "2_3"; otherwise it is the name of the grade.
        public string m_sUnlockConditioinValue => it.Grade == eRobotCardTypes.none ? $"{it.OpensAt.Works}_{it.OpensAt.Ladder}" : $"{it.Grade}";
        public string m_sCategoryNameTxtId => it.m_sKey + "_name";
        public string m_sCategoryDescTxtId => it.m_sKey + "_desc";
        // Made from the category's key until a script sets another one; GetUnlockConditionText
        // uses whichever holds.
        public string m_sUnlockConditioinTxtId { get => Attached.Get(it, $"{it.m_sKey}_unlock"); set => Attached.Set(it, value); }
        public string GetUnlockConditionText() => Texts.Of(it.m_sUnlockConditioinTxtId);
        public bool IsUnlocked => it.CheckUnlockLockCondition();
    }

    extension(ChEntryCondition it)
    {
        public ChEntryConditionStatus CheckEntryCondition() => it.CheckEntryCondition(Saved.Game.Team);
        public string m_sEntryConditionTxtId => $"{it.m_eEntryConditionKey}_text";
        // This and the four checks after it ask about one kind, whatever kind the condition itself
        // has. Asks builds a second condition with the same values for that, so this one stays
        // unchanged, and any status but VALID counts as false.
        public bool CheckForRobots() => it.Asks(ChEntryConditionRequired.ROBOT_REQUIRED);
        public bool CheckForRobotsCategory() => it.Asks(ChEntryConditionRequired.CATEGORY_ROBOT_REQUIRED);
        public bool CheckForRobotsLevel() => it.Asks(ChEntryConditionRequired.ROBOT_LEVEL_REQUIRED);
        public bool CheckForRank() => it.Asks(ChEntryConditionRequired.ROBOT_RANK_REQUIRED);
        public bool CheckForCombitionRequirement() => it.Asks(ChEntryConditionRequired.COMBINATION_REQUIRED);
        // Looks at the saved team alone: any synergy will do, whatever the condition names.
        public bool ValidatePlayerSynergy() => Saved.Game.Team.Synergy != ePassiveSkills.None;

        /// <summary>Whether the team would meet a condition of another kind with the same values.</summary>
        bool Asks(ChEntryConditionRequired kind) => new ChEntryCondition
        {
            m_eEntryConditionKey = kind,
            m_RobotName = it.m_RobotName,
            m_RobotRank = it.m_RobotRank,
            m_RobotLevel = it.m_RobotLevel,
            m_RobotCardTypes = it.m_RobotCardTypes,
        }.CheckEntryCondition(Saved.Game.Team) == ChEntryConditionStatus.VALID;
    }

    extension(CReward it)
    {
        public string m_sRewardTextId => CReward.TextOf($"{it.m_eCondition}", it.m_sConditionValue);
        public eRewardTypes m_eRewardType => it.Gift.Kind;
        /// <summary>The name of a card, or an amount.</summary>
        public string m_sRewardValue => it.Gift.Thing is eRewardTypes ? $"{it.Gift.Amount}" : $"{it.Gift.Thing}";
    }

    extension(CChallenge it)
    {
        // A new list around the one condition, so adding to it does not give the challenge a
        // second one.
        public List<ChEntryCondition> m_ChEntryConditions => [it.Entry];
        public string m_sChallengeNameTxtId => it.m_skey + "_name";
        public bool IsEnrtyAllowed { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
    }

    extension(SmartSystem it)
    {
        public static void Release() => SmartSystem.ClearInstance();
        // Robots without a player's card drop out, and the rest are compared by the Stats of their
        // current strength. A null or empty list, or one with no owned robot, gives none.
        public static eRobotCardName GetStrongestOwnedCard(IEnumerable<eRobotCardName>? robots) =>
            (robots ?? []).Select(robot => robot.Card).OfType<PlayerRobotCardInfo>().MaxBy(card => card.CurrentAPS.Stats)?.m_eRobotName ?? eRobotCardName.none;
        // Kept with the record of the current fight rather than with the system, so a new record
        // starts out as not checked.
        public bool bRecentlyChecked { get => Attached.Get(CurrentFight.Record, default(bool)); set => Attached.Set(CurrentFight.Record, value); }
        public void ResetRecentlyChecked() => it.bRecentlyChecked = false;
        public void IncrementFight(bool isLost)
        {
            // A fight may be reported more than once, but counts once for each record.
            if (it.bRecentlyChecked)
                return;

            // Set before the counting and the pop-up, so that a further call for the same fight
            // returns at once.
            it.bRecentlyChecked = true;
            it.CountFight(new(CurrentFight.InCareer) { End = isLost ? FightEnd.Lost : FightEnd.Won });
            // HelpPopUp is null without a main menu; the fight is then counted, and the offer is
            // not shown.
            if (it.Offer is { } help)
                HelpPopUp?.Show(help);
        }
        // Without an offer, this and the next three give NONE, none or an empty text, so callers
        // need no check for null.
        public SmartSystem.eSmartSystemConditions currentCondition => it.Offer?.Weakness ?? SmartSystem.eSmartSystemConditions.NONE;
        public SmartSystem.eSmartSystemSubConditions subCondition => it.Offer?.Kind ?? SmartSystem.eSmartSystemSubConditions.NONE;
        public eRobotCardName robotName => it.Offer?.Robot ?? eRobotCardName.none;
        public string cardName => it.Offer?.Item ?? "";
        // Weakness, kind, robot and item in this order, with commas between them; null without an
        // offer.
        public string? GetCurrentPopupStatus() => it.Offer is { } help ? $"{help.Weakness},{help.Kind},{help.Robot},{help.Item}" : null;
        // Turns names into the player's cards first. Robots that have no such card are left out,
        // so the checked team can be smaller than the given one.
        public void CheckCondition(SmartSystem.eSmartSystemConditions condition, List<eRobotCardName> team) =>
            it.CheckCondition(condition, [.. team.Select(robot => robot.Card).OfType<PlayerRobotCardInfo>()]);
        // what the help's pop-up does
        public void ShowPopUp(SmartSystem.eSmartSystemConditions condition, SmartSystem.eSmartSystemSubConditions help, eRobotCardName robot, string item) =>
            HelpPopUp?.Show(new(help, robot, item) { Weakness = condition });
        public void NavigateToEditTeam(PopUpController.ButtonType pressed, int type) => Answer(pressed, () => EditTeamScreen.Open(it.robotName));
        public void NavigateToSynergyPacks(PopUpController.ButtonType pressed, int type) => Answer(pressed, () => ShopScreen.Open(ShopScreen.ShopType.synergyPacks));
        public void NavigateToUpgrade(PopUpController.ButtonType pressed, int type) => Answer(pressed, () => UpgradeCardScreen.Open(it.robotName));
        // Afterwards robotName is none and cardName is empty, so the methods that open a screen
        // for the offered robot have to run before this.
        public void DismissScreen() => it.Offer = null;

        static void Answer(PopUpController.ButtonType pressed, Action open)
        {
            // Whatever button was pressed, other than the one that closes, counts as a yes.
            if (pressed != PopUpController.ButtonType.CLOSE)
                open();
        }

        /// <summary>Fights since the last offer; -1: long ago.</summary>
        public int cooldownPeriod
        {
            // Cooldown runs down while this value counts up. If help comes again after 5 fights
            // and 3 are left, 2 have passed; at 0 left the answer is -1.
            get => it.Cooldown > 0 ? Balance.HelpAgainAfter - it.Cooldown : -1;
            // The reverse of the getter: with 5 fights between offers, 2 sets 3 left. A negative
            // number, or one of 5 and more, sets 0, which then reads as -1.
            set => it.Cooldown = value < 0 ? 0 : Math.Max(0, Balance.HelpAgainAfter - value);
        }

        /// <summary>Forgets all lost fights and offered help.</summary>
        public void Reset()
        {
            (it.bRecentlyChecked, it.fightLost, it.Cooldown) = (false, 0, 0);
            it.conditionChecked.SetAll(false);
        }
    }

    extension(ChallengesQNA)
    {
        // The id is a position in the list of rivals, starting at 0; one outside the list gives an
        // empty text. The lower case does not depend on the device's language.
        public static string GetOppoRobotName(int id) =>
            CurrentFight.Now.Rivals.ElementAtOrDefault(id)?.m_strRobotName.ToLowerInvariant() ?? "";
        public static string GetOppRobotLevel(int id) => $"{CurrentFight.Now.Rivals.ElementAtOrDefault(id)?.CurrentLevel}";
        public static string IsOppInSynergy() => GameProgressionController.Instance.GetChallengeCurrentOpponentSynergy() == ePassiveSkills.None ? "No" : "Yes";
    }

    extension(DisplayParam it)
    {
        public float m_CurrentXP => it.Before.XP;
        public int m_CurrentLevel => it.Before.Level;
        public int m_FinalLevel => it.After.Level;
        // The cast cuts off the fraction, so 99.9 shows as 99; this goes for the next three as
        // well.
        public int CurrentArmor => (int)it.Before.Strength.Armor;
        public int FinalArmor => (int)it.After.Strength.Armor;
        public int CurrentPower => (int)it.Before.Strength.Power;
        public int FinalPower => (int)it.After.Strength.Power;
        public bool isMaxLevelReached => it.Before.IsHighestLevel;
        // Needs a level-up in this very result, unlike isMaxLevelReached, which tells that the
        // robot was at its highest level before.
        public bool showMaxLevelReached => it.ShowLevelUp && it.After.IsHighestLevel;
        public float m_XPAnimSpeed
        {
            // Until it is set, this is the XP won, but at most what the next level asks for: 30
            // and 10 boosted make 40, and if the level needs 25, the result is 25. It is worked
            // out again on each read until then.
            get => Attached.Get(it, Math.Min(it.m_XpGained + it.m_BoostedXP, GameCalculation.Instance.GetXpRequiredForLevelUp(it.Before.Level + 1)));
            set => Attached.Set(it, value);
        }
        public int m_NoOfLevelIncreased { get => Attached.Get(it, default(int)); set => Attached.Set(it, value); }
        public bool isLevelUp { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
        public bool isPlayingLevelUp { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
        public bool isPauseBarAnim { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
        public bool isAnimOver { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
    }

    public static void ClearData(this StructTierInfo it)
    {
        // The ladders are cleared before their list is emptied, since afterwards they could not be
        // reached from here. StructLadderInfo does the same with its fights.
        it.m_ListCurrentladderInfo.ForEach(ladder => ladder.ClearData());
        it.m_ListCurrentladderInfo.Clear();
        it.m_ListLevelBasedXpInfo.Clear();
    }

    public static void ClearData(this StructLadderInfo it)
    {
        it.m_ListFightInfo.ForEach(fight => fight.ClearData());
        it.m_ListFightInfo.Clear();
        it.Rules.Clear();
    }

    public static void OpponentSupportCardButtonPressed(this BeforeFightScreen page) => page.TurnCards();
    public static void PlayerSupportCardButtonPressed(this BeforeFightScreen page) => page.TurnCards();
    public static void ShowScreenAnimation(this PreFightScreen page) => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.PREFIGHT_SCREEN, updateList: false);
    public static void ShowSynergyAlertMessage(this PreFightScreen page)
    {
        // The player can leave through the store button or by closing. Both go through End with
        // their own outcome, so the alert is ended and reported either way.
        PopUpController.Show(new(Texts.Of("SynergyAlert_heading"), Texts.Of("SynergyAlert"))
        {
            Buttons = [new(Texts.Of("SynergyStore_button"), Press: () => End(PopUpController.ButtonType.CENTER, "Synergy_Store"))],
            CanClose = true,
            Closed = () => End(PopUpController.ButtonType.CLOSE, "Close"),
        });

        void End(PopUpController.ButtonType pressed, string outcome)
        {
            page.Node.Own<RivalAlerts>().End();
            QNPluginsManager.SendAnalyticsEvent("FTUE_2", $"Synergy_Alert;{outcome}");
            // Called for both outcomes, because GoToSynergyStore itself opens the shop for the
            // centre button alone.
            page.GoToSynergyStore(pressed);
        }
    }

    public static void GoToSynergyStore(this BeforeFightScreen page, PopUpController.ButtonType pressed)
    {
        if (pressed == PopUpController.ButtonType.CENTER)
            ShopScreen.Open(ShopScreen.ShopType.synergyPacks);
    }

    public static void clearOpponentTeamData(this StructOpponentTeam it) => it.m_objOpponentRobotTeamList.Clear();
    public static void ClearData(this StructFightInfo it) => it.Rivals.Clear();
    extension(GameProfile) { public static string Id => DeviceInfoManager.GetDeviceUniqueIdentifier(); }
    public static void Init(this EqualizeCost it) { }
    extension(Reward it) { public string m_sSubType { get => Attached.Get(it, ""); set => Attached.Set(it, value); } }
    /// <summary>
    /// Days count from 1 and the rewards start over after the last: with 7 rewards, days 1 and 8
    /// both give 0. A day below 1 gives -2. The calendar needs at least one reward, as the count is
    /// the divisor.
    /// </summary>
    public static int GetRewardIndex(this DailyCalendar it, int day) => day < 1 ? -2 : (day - 1) % it.m_lRewards.Count;
    public static void Init(this TotalLadderReward it) { }
    public static void Init(this TotalTierReward it) { }

    /// <summary>
    /// Looked up on each use, and null while there is no main menu, so callers go through ?. with
    /// it.
    /// </summary>
    static SmartSystemPopUp? HelpPopUp => MainMenuContoller.Instance?.Screen<PreFightScreen>().Node.Own<SmartSystemPopUp>();
}

/// <summary>Levels of an achievement.</summary>
public enum LEVEL { NONE = -1, LEVEL_1, LEVEL_2, LEVEL_3 }

/// <summary>Which rewards of the challenges are won. Older code asks for a challenge by its key, and for a fight by its number.</summary>
public static class ChallengePrefs
{
    /// <summary>
    /// The pattern names the fight so that it is looked up once. A fight without rewards counts as
    /// fully won, since 0 equals 0.
    /// </summary>
    public static bool HaveWonAllRewardsFor(string aChKey, int aFtIdx) => FightAt(aChKey, aFtIdx) is var fight && fight.RewardsWon == fight.m_iNoOfRewards;
    public static bool HasPlayerWonRewardFor(string aChKey, int aFtIdx, int aRewardIndex) => FightAt(aChKey, aFtIdx).IsWon(aRewardIndex);
    public static void ModifyChFtRecord(string aChKey, int aFtIdx, int aRewardIdx) => FightAt(aChKey, aFtIdx).Win(aRewardIdx);
    /// <summary>
    /// The number of the challenge's open fight, or -1 when none is open, which is the same state
    /// that IsChComplete reports.
    /// </summary>
    public static int FightIndexNeedToWin(string aChKey) => Challenge(aChKey).Open?.Number ?? -1;
    public static bool IsChComplete(string aChKey) => Challenge(aChKey).Open == null;
    /// <summary>
    /// Asks about the rewards, while IsChComplete asks whether a fight is still open.
    /// </summary>
    public static bool HasPlayerWonAllRewardsFor(string aChKey) => Challenge(aChKey).IsWon;
    public static int TotalRewardsWonFor(string aChKey) => Challenge(aChKey).RewardsWon;
    public static int RewardsWonForFight(string aChKey, int aFtIdx) => FightAt(aChKey, aFtIdx).RewardsWon;
    public static bool IsMegaRewardRecieved(string catkey, int groupId) => Category(catkey).HasPrize(groupId);
    /// <summary>These do nothing: without a record, nothing is won, and a prize is remembered as soon as it is given.</summary>
    public static void AddNewRecord(string aChKey) { }
    public static void AddNewMegaRewardRecord(string CatKey) { }
    public static void ModifyMegaRewardRecord(string catKey, int groupId) { }
    /// <summary>
    /// Both ids are positions among what is visible now, not keys, so they shift when a category or
    /// group appears. A position outside the lists gives false.
    /// </summary>
    public static bool IsPlayerEligibleForMegaReward(int aCatID, int aGroupID) =>
        Categories.Instance.GetVisibleCategories().ElementAtOrDefault(aCatID)?.m_VisibleGroup.ElementAtOrDefault(aGroupID)?.TrueForAll(challenge => challenge.IsWon) == true;

    /// <summary>
    /// The key must exist: an unknown one gives null in spite of the !, and the caller fails on its
    /// next step. The members of Categories that take a key answer with an empty result instead.
    /// </summary>
    static CCategory Category(string key) => Categories.Instance.m_categories.Find(category => Strings.IsSame(category.m_sKey, key))!;
    static CChallenge Challenge(string key) => Categories.Instance.Find(key)!;
    /// <summary>
    /// The number is an index into the challenge's fights, starting at 0, and one outside them
    /// throws.
    /// </summary>
    static CFight FightAt(string challenge, int number) => Challenge(challenge).m_fights[number];
}
