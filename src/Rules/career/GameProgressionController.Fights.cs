namespace Clankdown.Rules;

/// <content>Makes the next fight of the career.</content>
public sealed partial class GameProgressionController
{
    /// <summary>Multiplies the coins of the next win, once; 0: off.</summary>
    public float m_AdMonetisationCoinBonus;

    /// <summary>Multiplies the power of the player's robots in the next fight, once; 0: off.</summary>
    public float m_AdMonetisationDamageMultiplier;

    /// <summary>The player chooses a ladder. One that was left half way starts again.</summary>
    public void ChooseLadder(int tier, int ladder)
    {
        PlayerGameData game = PlayerGameData.Instance;
        if ((tier, ladder) != (game.m_PlayingTier, game.m_PlayingLadder))
        {
            (game.m_CurrentFight, LastFight.End) = (0, eFightEndStatus.NONE);
            FightAnalysisData.Instance.ResetAnalysisData();     // what was missing in the last fight is no advice for these rivals
        }
        game.m_PlayingTier = tier;
        ChooseFight(ladder, game.m_CurrentFight);
        game.SaveToPrefs();
    }

    /// <summary>Chooses the fight where the player stands.</summary>
    public void PrepareNextFight() => ChooseFight(CurrentLadderNumber, CurrentFightNumber);

    /// <summary>Chooses a fight of the player's tier, and decides how strong its rivals are: as fights.csv says, changed by the player's last results. Callers save the game.</summary>
    public void ChooseFight(int ladder, int fight)
    {
        PlayerGameData game = PlayerGameData.Instance;
        game.m_PlayingLadder = ladder;
        StructLadderInfo place = GetCurrentLaddetData();
        game.m_CurrentFight = Math.Min(fight, Math.Max(1, place.m_iNoOfFights) - 1);       // the ladder may have been longer when the player was here last
        StructFightInfo info = GetCurrentFightData();
        NextFight.Now = new(eGameModes.LADDER, place.Modifiers)
        {
            Arena = place.m_eArena,
            Info = info,
            Teams = [TeamOf(info, Handicap.Share), .. place.m_ListFightInfo.Take(place.m_iNoOfFights).Skip(game.m_CurrentFight + 1).Select(later => TeamOf(later))],
        };
    }

    /// <summary>A robot's entries in the current fight that bring two support cards.</summary>
    public List<StructOpponenetRobotInfo>? GetOpponentSupportCardList(eRobotCardName robot) =>
        NextFight.Now.Info?.m_ListOpponenetRobotInfo is { Count: > 0 } rows
            ? rows.FindAll(row => row.m_eRobotName == robot && !row.SupportCards.Contains(eOpponentSupportCard.None))
            : null;

    /// <summary>The rivals of a fight, as they step into the ring.</summary>
    /// <param name="more">The share of their health that they have besides.</param>
    public static List<RobotCardInfo> TeamOf(StructFightInfo fight, float more = 0) => [.. fight.Opponents.Select(row => CardOf(row, 1 + more, 1 + more / 2))];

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
