namespace Clankdown.Rules;

/// <content>The next fight: its rivals, its special rules, and what the menus pass on to it.</content>
public sealed partial class GameProgressionController
{
    /// <summary>The fight's special rules, indexed by rule; null for those that do not apply.</summary>
    public GameModifier?[]? m_objGameModifiersList;

    /// <summary>Multiplies the coins of the next win, once; 0: off.</summary>
    public float m_AdMonetisationCoinBonus;

    /// <summary>Multiplies the power of the player's robots in the next fight, once; 0: off.</summary>
    public float m_AdMonetisationDamageMultiplier;

    /// <summary>Selects a ladder of the loaded tier. Callers save the game.</summary>
    public void UpdateCurrentLadderData(int ladder)
    {
        PlayerGameData game = PlayerGameData.Instance;
        game.m_PlayingLadder = ladder;
        m_objCurrentLaderData = GetLaddetData(ladder);
        m_iNoOfFightsInCurrentLadder = m_objCurrentLaderData.m_iNoOfFights;
        if (m_iNoOfFightsInCurrentLadder > 0)
            game.m_CurrentFight = Math.Min(game.m_CurrentFight, m_iNoOfFightsInCurrentLadder - 1);      // it may have been longer when the player was here last
        m_objCurrentLadderOpponentTeamList = [.. m_objCurrentLaderData.m_ListFightInfo.Take(m_iNoOfFightsInCurrentLadder).Select(fight => TeamOf(fight))];
        SetModifiers(m_objCurrentLaderData.Modifiers);
    }

    /// <summary>The player chooses a ladder of the loaded tier. One that was left half way starts again.</summary>
    public void ChooseLadder(int tier, int ladder)
    {
        PlayerGameData game = PlayerGameData.Instance;
        if ((tier, ladder) != (game.m_PlayingTier, game.m_PlayingLadder))
        {
            (game.m_CurrentFight, LastFight.End) = (0, eFightEndStatus.NONE);
            FightAnalysisData.Instance.ResetAnalysisData();     // what was missing in the last fight is no advice for these rivals
        }
        game.m_PlayingTier = tier;
        UpdateCurrentLadderData(ladder);
        game.SaveToPrefs();
    }

    /// <summary>Before the player sees the next fight: loads its ladder, if that was not done yet, and decides how strong the rivals are.</summary>
    public void PrepareNextFight()
    {
        if (m_objCurrentLaderData == null)
        {
            LoadTierData(CurrentTierNumber);
            UpdateCurrentLadderData(CurrentLadderNumber);
        }
        SetupPlayerAndOppontRobotcardInfo(CurrentFightNumber);
    }

    /// <summary>Selects a fight of the current ladder, and decides how strong its rivals are: as fights.csv says, changed by the player's last results. Callers save the game.</summary>
    public void SetupPlayerAndOppontRobotcardInfo(int fight)
    {
        PlayerGameData.Instance.m_CurrentFight = fight;
        StructFightInfo rivals = GetCurrentFightData();
        if (fight < m_objCurrentLadderOpponentTeamList.Count)
            m_objCurrentLadderOpponentTeamList[fight] = TeamOf(rivals, Handicap.Share);
        SetFight(rivals, fight);
    }

    /// <summary>A special rule of the next fight, if it applies. Exhibitions have none.</summary>
    public GameModifier? GetGameModifier(eGameModifiers modifier) =>
        GameMode.Now == eGameModes.EXHIBITION ? null : m_objGameModifiersList?.ElementAtOrDefault((int)modifier);

    public bool IsGameModifierPresent(eGameModifiers modifier) => GetGameModifier(modifier) != null;
    public bool AreGameModifiersPresent() => m_objGameModifiersList?.Any(modifier => modifier != null) == true;

    public StructOpponentTeam GetOpponentList(int ladder, int fight) => TeamOf(TierDataLoader.Instance.GetFightInfo(ladder, fight));

    public StructOpponentTeam? GetOpponetRobotList(int number) => m_objCurrentLadderOpponentTeamList.ElementAtOrDefault(number);

    public RobotCardInfo? GetOpponentCardInfo(eRobotCardName robot) =>
        GetOpponetRobotList(CurrentFightNumber)?.m_objOpponentRobotTeamList.Find(card => card.m_eRobotName == robot);

    /// <summary>A robot's entries in the current fight that bring two support cards.</summary>
    public List<StructOpponenetRobotInfo>? GetOpponentSupportCardList(eRobotCardName robot) =>
        m_objCurrentFightData?.m_ListOpponenetRobotInfo is { Count: > 0 } rows
            ? rows.FindAll(row => row.m_eRobotName == robot && !row.SupportCards.Contains(eOpponentSupportCard.None))
            : null;

    internal void SetFight(StructFightInfo fight, int number)
    {
        m_objCurrentFightData = fight;
        m_objCurrentOpponentRobotCardInfiList = GetOpponetRobotList(number)?.m_objOpponentRobotTeamList ?? [];
    }

    internal void SetModifiers(IEnumerable<GameModifier> modifiers)
    {
        m_objGameModifiersList = new GameModifier?[(int)eGameModifiers.MAX];
        foreach (GameModifier modifier in modifiers)
            if ((uint)modifier.gameModifier < m_objGameModifiersList.Length)
                m_objGameModifiersList[(int)modifier.gameModifier] = modifier;
    }

    /// <param name="more">The share of their health that they have besides.</param>
    internal static StructOpponentTeam TeamOf(StructFightInfo fight, float more = 0) =>
        new() { m_objOpponentRobotTeamList = [.. fight.Opponents.Select(row => CardOf(row, 1 + more, 1 + more / 2))] };

    static RobotCardInfo CardOf(StructOpponenetRobotInfo row, float health, float power)
    {
        RobotCardInfo card = new(row.m_eRobotName.ToString(), true)
        {
            RobotCardType = row.m_eCardType,
            CurrentLevel = row.m_iLevel,
            NoOfPromotionsDone = (int)row.m_iPromotions,
            m_eRobotRank = row.m_iPromotions,
            BaseAPS = new APS(health * row.m_iHealth, power * row.m_iDamage),
            m_objAPS = new APS(health * row.m_iHealth, power * row.m_iDamage),
        };
        foreach ((int index, int level) in new[] { row.m_iSP1_level, row.m_iSP2_level, row.m_iSP3_level }.Index())
            card.m_objSpecialPower.SpecialPowerInfoList[index].DamageLevel = level;
        card.UpdateSpecialPowerLevel();
        return card;
    }
}
