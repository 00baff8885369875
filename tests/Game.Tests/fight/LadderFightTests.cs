using System.Collections.Concurrent;
using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>The last fight of each ladder, with its arena and its rules, against a team of the rivals' own level.</summary>
public class LadderFightTests
{
    const int Tries = 12;

    [Fact]
    public void Each_ladder_can_be_won_and_lost()
    {
        ConcurrentQueue<string> faults = [];
        int every = Amount.Of(sample: 8, full: 1);
        Parallel.ForEach(Ladders().Where((_, i) => i % every == 0), new() { MaxDegreeOfParallelism = 3 }, place =>
        {
            if (Fight(place, null, 0) is { IsWon: true } or { IsOver: false })
                faults.Enqueue($"{place} is won by standing still");
            if (!Enumerable.Range(0, Tries).Any(seed => Fight(place, new FightBot(Skill.Master, seed), seed).IsWon))
                faults.Enqueue($"{place} is never won");
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults));
    }

    static IEnumerable<(int, int)> Ladders()
    {
        using App app = new(new HeadlessHost(), seed: 0);
        GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
        int[] counts = GameProgressionController.Instance.TierInfo;
        return [.. counts.SelectMany((count, tier) => Enumerable.Range(0, count).Select(ladder => (tier, ladder)))];
    }

    static Duel Fight((int Tier, int Ladder) place, FightBot? bot, int seed) => Duel.Fight(() => Begin(place.Tier, place.Ladder), bot, seed);

    static void Begin(int tier, int ladder)
    {
        using IDisposable one = Prefs.Together();
        GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
        GameProgressionController career = GameProgressionController.Instance;
        Globals.IsFTUEActive = false;
        Globals.CurrentGameMode = eGameModes.LADDER;
        PlayerGameData.Instance.m_PlayingTier = tier;
        career.LoadTierData(tier);
        career.UpdateCurrentLadderData(ladder);
        career.SetupPlayerAndOppontRobotcardInfo(career.m_iNoOfFightsInCurrentLadder - 1);
        career.m_objCurrentPlayerRobotCardInfoList = [.. career.m_objCurrentOpponentRobotCardInfiList.Select(rival => new PlayerRobotCardInfo(rival.m_strRobotName)
        {
            m_objAPS = rival.m_objBaseAPS,
            m_iCurrentLevel = rival.m_iCurrentLevel,
            m_objSpecialPower = rival.m_objSpecialPower,
        })];
        BuffSystem.Instance.InitActiveBuffList(Globals.MAX_PLAYERS_IN_EACH_TEAM, [eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        App.Current.Load(career.GetCurrentLaddetData().m_eArena.ToString());
    }
}
