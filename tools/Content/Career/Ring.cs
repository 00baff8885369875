using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Fights a share of a career's fights for real: in their arena, by a player's keys, to the game's own result. Remembers how they went.</summary>
sealed class Ring(HeadlessHost host, App app, float share, Skill skill)
{
    const float LongestSeconds = 600, SecondsInMenus = 30;

    readonly Random _choice = new(0);

    public readonly record struct Bout(int Tier, bool IsWon, float Seconds, float Chance);

    public List<Bout> Bouts { get; } = [];

    /// <summary>False when this fight is left to the odds.</summary>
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
        while (Globals.m_eFightEndStatus == eFightEndStatus.NONE)       // set when everything is paid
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
