/*
 * Forwards questions about the career, the robots, the boosts and the rivals to the objects that
 * hold them, so one object answers for many while storing only whether the last ladder was
 * completed. A place in the career is chosen through GoTo, which writes both the saved place and
 * the chosen fight; members named Current then read Career.Playing or CurrentFight afresh. After a
 * fight, UpdateFightDataAtEnd moves the saved fight number on. Lists of rivals come from the
 * running fight, the ladder data or the active challenge, each wrapped by TeamOf where a team is
 * wanted.
 */
namespace Clankdown.Compatibility;

/// <summary>The career and much around it once was one object. <see cref="Career"/> has what is left of it, <see cref="PlayerGameData"/> the robots, and <see cref="ChosenFight"/> the rivals.</summary>
public sealed class GameProgressionController
{
    public static GameProgressionController Instance => App.State<GameProgressionController>();
    /// <summary>
    /// Reading the property is the whole work here: the value is discarded, and only what
    /// Saved.Game does when it is asked for remains.
    /// </summary>
    public static void Init() => _ = Saved.Game;

    /// <summary>
    /// Resets three owners together: the player's data, the two bonuses from ReelBoost, which go
    /// back to 0, and the robot catalogue. The lists handed out below come from these owners, so
    /// fetch them again after this call instead of keeping old references.
    /// </summary>
    public static void ClearInstance()
    {
        PlayerGameData.ClearInstance();
        ReelBoost.Instance.Power = ReelBoost.Instance.Coins = 0;
        RobotCatalogue.ClearInstance();
    }

    /// <summary>The works whose ladders are shown. Whoever writes it opens them.</summary>
    public int m_TempSelectedTier
    {
        // Without an open LadderScreen, the answer is the works being played. Writing stores
        // nothing here but opens the screen for that number, so do not use the setter just to
        // remember a value.
        get => (MainMenuContoller.Instance?.Page as LadderScreen)?.Works ?? Career.Playing.Works;
        set => LadderScreen.Open(value);
    }
    public int CurrentTierNumber => Career.Playing.Works;
    public int CurrentLadderNumber => Career.Playing.Ladder;
    public int CurrentFightNumber => Career.Playing.Fight;
    public StructTierInfo GetCurrentTierData() => Career.Playing.WorksInfo;
    public StructLadderInfo GetCurrentLaddetData() => Career.Playing.LadderInfo;
    public StructFightInfo GetCurrentFightData() => Career.Playing.FightInfo;
    public bool IsThisBossFight() => Career.Playing.EndsWorks;

    /// <summary>
    /// Returned by reference, so a script that adds to it changes the number inside ReelBoost
    /// directly, and no setter runs. ClearInstance puts this and the next one back to 0.
    /// </summary>
    public ref float m_AdMonetisationCoinBonus => ref ReelBoost.Instance.Coins;
    public ref float m_AdMonetisationDamageMultiplier => ref ReelBoost.Instance.Power;
    public void UpdateCurrentChallengeData() => Categories.Instance.ChooseSelected();
    public bool DoesPlayerOwnedXTypeRobot(eRobotCardTypes type) => Saved.Game.Robots.Values.Any(card => card.RobotCardType == type);
    public bool IsThisCardBoosted(eSupportCardID id) => Saved.Game.Boosts.Contains(id);
    public float GetGainPercenrtage(eSupportCardType type) => SupportCardInfo.BonusOf(type);
    public void UpdateBoostList() => Saved.Game.KeepUsefulBoosts();
    public ePassiveSkills GetCurrentPlayerSynergy() => Saved.Game.Team.Synergy;
    public ePassiveSkills GetCurrentOpponentSynergy() => CurrentFight.Now.Rivals.Synergy;
    public List<StructSupportCard>? GetPlayerSupportCardList(eRobotCardName robot) => SupportCardInfo.Instance.GetOwnedSupportCardListForRobot(robot);
    /// <summary>
    /// Null without information on the fight, and an empty list when no row fits. A row fits only
    /// if it names this robot and its second support card is not None.
    /// </summary>
    public List<StructOpponenetRobotInfo>? GetOpponentSupportCardList(eRobotCardName robot) =>
        CurrentFight.Info?.m_ListOpponenetRobotInfo.FindAll(row => row.m_eRobotName == robot && row.m_eSupportCard_2 != eOpponentSupportCard.None);

    public bool ConsumeEnergyForFight(int cost)
    {
        // Each robot of the team pays the full cost: with a cost of 2 and three robots, each of
        // the three is charged 2. The method returns true whatever the cost was.
        Saved.Game.Team.ForEach(robot => robot.Energy.ConsumeBatteryLevelByValue(cost));
        return true;
    }

    public Dictionary<eRobotCardName, PlayerRobotCardInfo> m_objPlayerRobotCardInfoList => Saved.Game.Robots;
    public List<PlayerRobotCardInfo> m_objCurrentPlayerRobotCardInfoList { get => Saved.Game.Team; set => Saved.Game.TakeTeam(value); }
    public Dictionary<eRobotCardName, PlayerRobotCardInfo> OwnedRobotCardInfoList => Saved.Game.Robots;
    public List<eRobotCardName> OwnedRobotCardNameList => Saved.Game.OwnedRobotCardNameList;
    public List<eSupportCardID> OwnSupportCardNameList => Saved.Game.OwnSupportCardNameList;
    public PlayerRobotCardInfo? GetOwnedRobotCardInfo(eRobotCardName robot) => robot.Card;
    public List<eSupportCardID> m_eBoostSupportCardNameList { get => BoostSupportCardNameList; set => BoostSupportCardNameList = value; }
    public List<eSupportCardID> BoostSupportCardNameList
    {
        get => Saved.Game.Boosts;
        set
        {
            // The copy must come first. The getter hands out the saved list itself, so a script
            // may read it, change it and assign it back; clearing before copying would then empty
            // the new value too. The saved list is refilled and not replaced, so references to it
            // stay valid.
            List<eSupportCardID> cards = [.. value];
            Saved.Game.Boosts.Clear();
            Saved.Game.Boosts.AddRange(cards);
        }
    }
    public bool IsEqualizeActive { get => CurrentFight.HasEqualChances; set => CurrentFight.HasEqualChances = value; }
    public Dictionary<eRobotCardName, StructRobotBasicInfo> m_objRobotBasicInfoList => RobotCatalogue.Instance.Robots;
    public StructRobotBasicInfo? GetRobotCardBasicInfo(eRobotCardName robot) => robot.Info;
    public List<eRobotCardName> m_objGoldRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.gold);
    public List<eRobotCardName> m_objSilverRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.silver);
    public List<eRobotCardName> m_objBronzeRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.bronze);
    public List<ACHIEVEMENTS> m_InGameAchieventsAccomplished => CurrentFight.Record.Medals;
    /// <summary>The music of menu and fight.</summary>
    public Music m_controller => Sounds.Music;
    /// <summary>Each piece of music follows the last by itself.</summary>
    public void SongEnded(string newSongName) { }
    public void CurrentMusicEnded(string clipName) { }
    public int NoOfLadderInCurrentTier => m_iNoOfLadderInCurrentTier;
    public int NoOfFightsInCurrentLadder => m_iNoOfFightsInCurrentLadder;
    public int NoOfOpponentInCurrentFight => m_iNoOfOpponentInCurrentFight;
    /// <summary>
    /// The index counts within the owned robots, not the whole catalogue; one outside the list
    /// throws.
    /// </summary>
    public eRobotCardName GetownedRobortCardList(int index) => Saved.Game.OwnedRobotCardNameList[index];
    public List<eRobotCardName> m_objAllRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.any);
    public void PopulateRobotCardNameList() { }

    /// <summary>Number of ladders by tier.</summary>
    public int[] TierInfo => [.. Enumerable.Range(0, Career.WorksCount).Select(tier => Career.AllWorks[tier].m_iNoOfLadders)];
    public StructLadderInfo GetLaddetData(int ladder) => TierDataLoader.Instance.GetLadderInfo(ladder);
    /// <summary>All tiers are loaded: the player goes to this one.</summary>
    public void LoadTierData(int tier)
    {
        Saved.Game.m_PlayingTier = tier;
        // The quests follow the tier, so a change of tier has to include this call.
        QuestSystem.Instance.TurnTo(tier);
    }

    /// <summary>
    /// Replaces only the ladder and keeps the works and the fight number. From ladder 2, fight 3, a
    /// call with 4 leads to ladder 4, fight 3, so choose the ladder first and then the fight with
    /// the next method.
    /// </summary>
    public void UpdateCurrentLadderData(int ladder) => GoTo(Career.Playing with { Ladder = ladder });
    public void SetupPlayerAndOppontRobotcardInfo(int fight) => GoTo(Career.Playing with { Fight = fight });
    /// <summary>
    /// The inner assignment runs first and passes on the place it stored, so the saved place and
    /// the chosen fight come from the same value. Setting only one of them would let the two drift
    /// apart.
    /// </summary>
    static void GoTo(CareerPlace place) => Fights.Chosen = Career.FightAt(Saved.Game.Playing = place);
    /// <summary>
    /// The number of the enum value is the slot, so the order of eGameModifiers matters here.
    /// </summary>
    public GameModifier? GetGameModifier(eGameModifiers modifier) => m_objGameModifiersList[(int)modifier];
    public bool IsGameModifierPresent(eGameModifiers modifier) => GetGameModifier(modifier) != null;
    public bool AreGameModifiersPresent() => Enum.GetValues<eGameModifiers>().Any(IsGameModifierPresent);
    public void SetupChallengePlayerAndOppontRobotcardInfo() => Categories.Instance.ChooseSelected();
    public StructLadderInfo m_objCurrentLaderData => GetCurrentLaddetData();
    public int m_iNoOfFightsInCurrentLadder => Career.Playing.LadderInfo.m_iNoOfFights;
    /// <summary>
    /// What a script sets is attached to the current fight, not to this object, so it does not
    /// carry over when CurrentFight.Now is another one.
    /// </summary>
    public StructFightInfo? m_objCurrentFightData { get => Attached.Get(CurrentFight.Now, CurrentFight.Info); set => Attached.Set(CurrentFight.Now, value); }
    public RuleSlots m_objGameModifiersList => new(CurrentFight.Now);

    public List<RivalRobotCardInfo> m_objCurrentOpponentRobotCardInfiList
    {
        get => CurrentFight.Now.Rivals;
        set
        {
            // Copied before the clearing, because the value may be the very list that the getter
            // returned.
            RivalRobotCardInfo[] rivals = [.. value];
            CurrentFight.Now.Rivals.Clear();
            CurrentFight.Now.Rivals.AddRange(rivals);
        }
    }

    public RobotCardInfo? GetOpponentCardInfo(eRobotCardName robot) => CurrentFight.Now.Rivals.Find(card => card.m_eRobotName == robot);
    public StructOpponentTeam GetOpponentList(int ladder, int fight) => TeamOf(TierDataLoader.Instance.GetFightInfo(ladder, fight));
    /// <summary>
    /// A negative number or one past the end gives the default instead of an exception. The whole
    /// list is built anew for each call.
    /// </summary>
    public StructOpponentTeam? GetOpponetRobotList(int number) => m_objCurrentLadderOpponentTeamList.ElementAtOrDefault(number);

    /// <summary>The rivals of all fights of the ladder or challenge, also of those before the next one.</summary>
    public List<StructOpponentTeam> m_objCurrentLadderOpponentTeamList
    {
        get
        {
            // A CFight belongs to a challenge, which then supplies the fights. Otherwise they come
            // from the ladder, cut to its stated number of fights.
            IEnumerable<StructFightInfo> fights = CurrentFight.Info is CFight chosen ? chosen.Challenge.m_fights
                : GetCurrentLaddetData().m_ListFightInfo.Take(m_iNoOfFightsInCurrentLadder);
            // The current fight shows its live rivals, so changes made to them are seen here; the
            // others show those of their data. In a ladder of five with the second fight chosen,
            // only entry 1 is live.
            return [.. fights.Select(fight => fight == CurrentFight.Info ? new() { m_objOpponentRobotTeamList = CurrentFight.Now.Rivals } : TeamOf(fight))];
        }
    }

    /// <summary>
    /// An empty team stands for both cases without a fight: no active challenge, or a number
    /// outside its fights.
    /// </summary>
    public StructOpponentTeam GetChallengeOpponentList(int fight) =>
        Categories.Instance.GetActiveChallengeData()?.m_fights.ElementAtOrDefault(fight) is { } found ? TeamOf(found) : new();
    /// <summary>
    /// Looks in the fight selected in Categories, which need not be the running one.
    /// </summary>
    public RobotCardInfo? GetChallengeOpponentCardInfo(eRobotCardName robot) =>
        GetChallengeOpponentList(Categories.Instance.m_iCurrentSelectedFight).m_objOpponentRobotTeamList.Find(card => card.m_eRobotName == robot);
    public ePassiveSkills GetChallengeCurrentOpponentSynergy() =>
        GetChallengeOpponentList(Categories.Instance.m_iCurrentSelectedFight).m_objOpponentRobotTeamList.Synergy;
    static StructOpponentTeam TeamOf(StructFightInfo fight) => new() { m_objOpponentRobotTeamList = fight.Rivals };

    /// <summary>
    /// Only a win counts, and a loss leaves both the fight number and the flag alone. The number is
    /// raised before it is compared: in a ladder of three, going from 1 to 2 leaves the flag false,
    /// and from 2 to 3 makes it true. Call it once per fight, since each call with a win moves on
    /// by one.
    /// </summary>
    public void UpdateFightDataAtEnd(bool isPlayerWin)
    {
        if (isPlayerWin)
            m_bCurrentLadderCompleted = ++Saved.Game.m_CurrentFight >= m_iNoOfFightsInCurrentLadder;
    }

    public int m_iNoOfLadderInCurrentTier => Career.Playing.WorksInfo.m_iNoOfLadders;
    public int m_iNoOfOpponentInCurrentFight => CurrentFight.Info?.m_iNoOfOpponents ?? 0;
    /// <summary>
    /// Set only by a win in this class, so after a loss it still tells the result of the last win.
    /// </summary>
    public bool m_bCurrentLadderCompleted;
    public static StructPackInfo? GetPackCardBasicInfo(ePackCardID pack) => GachaSystem.Instance.Bundles.GetValueOrDefault(pack);
    public Dictionary<ePackCardID, StructPackInfo> m_objPackBasicInfoList => GachaSystem.Instance.Bundles;
}
