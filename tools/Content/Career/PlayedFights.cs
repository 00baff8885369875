using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>The share of a career's fights that a bot really plays. The results of all others are estimated.</summary>
sealed class PlayedFights(HeadlessHost host, App app, float share)
{
    const float LongestSeconds = 600;

    readonly Random _choice = new(0);

    /// <summary>How many were played so far.</summary>
    public int Count { get; private set; }

    /// <summary>Plays the next fight; false if it is left to the estimate.</summary>
    public bool TryPlay()
    {
        if (_choice.NextSingle() >= share)
            return false;

        eArena arena = Career.Playing.LadderInfo.m_eArena;
        FightAnalysisData.Begin(ChosenFight.Now);
        ChosenFight.Now.TakeBuffs([eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        FightBot bot = new(Skill.Practised, Count);
        app.Load(arena.ToString());
        double begin = Clock.Real.Now;
        while (FightAnalysisData.Last.End == FightEnd.None)       // set after the rewards are paid
        {
            host.Step(app, bot.Play());
            if (Clock.Real.Since(begin) > LongestSeconds)
                throw new InvalidOperationException($"The fight {Career.Playing} does not end.");
        }
        Count++;
        return true;
    }
}
