using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Plays a share of a career's fights for real, with a bot, and records their results.</summary>
sealed class Ring(HeadlessHost host, App app, float share, Skill skill)
{
    const float LongestSeconds = 600, SecondsInMenus = 30;

    readonly Random _choice = new(0);

    public readonly record struct Bout(int Tier, bool IsWon, float Seconds, float Chance);

    public List<Bout> Bouts { get; } = [];

    /// <summary>Plays the next fight; false if it is left to the estimate.</summary>
    public bool Fight(int tier, Estimate estimate)
    {
        if (_choice.NextSingle() >= share)
            return false;

        eArena arena = GameProgressionController.Instance.GetCurrentLaddetData().m_eArena;
        Globals.m_eFightEndStatus = eFightEndStatus.NONE;
        Globals.NextLeveltoLoad = arena.ToString();
        BuffSystem.Instance.InitActiveBuffList(Globals.MAX_PLAYERS_IN_EACH_TEAM, [eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        FightBot bot = new(skill, Bouts.Count);
        app.Load(arena.ToString());
        double begin = Clock.Real.Now;
        while (Globals.m_eFightEndStatus == eFightEndStatus.NONE)       // set after the rewards are paid
        {
            host.Step(app, bot.Play());
            if (Clock.Real.Since(begin) > LongestSeconds)
                throw new InvalidOperationException($"The fight {GameProgressionController.Instance.Place} does not end.");
        }
        bool isWon = Globals.m_eFightEndStatus != eFightEndStatus.FIGHT_LOSE;
        Bouts.Add(new(tier, isWon, Clock.Real.Since(begin) + SecondsInMenus, estimate.Chance));
        return true;
    }
}
