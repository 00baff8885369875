using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Plays a share of a career's fights for real, with a bot.</summary>
sealed class Ring(HeadlessHost host, App app, float share)
{
    const float LongestSeconds = 600;

    readonly Random _choice = new(0);

    /// <summary>The number of fights that were played.</summary>
    public int Fights { get; private set; }

    /// <summary>Plays the next fight; false if it is left to the estimate.</summary>
    public bool Fight()
    {
        if (_choice.NextSingle() >= share)
            return false;

        eArena arena = Career.Playing.LadderInfo.m_eArena;
        FightAnalysisData.Begin(ChosenFight.Now);
        ChosenFight.Now.TakeBuffs([eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        FightBot bot = new(Skill.Practised, Fights);
        app.Load(arena.ToString());
        double begin = Clock.Real.Now;
        while (FightAnalysisData.Last.End == FightEnd.None)       // set after the rewards are paid
        {
            host.Step(app, bot.Play());
            if (Clock.Real.Since(begin) > LongestSeconds)
                throw new InvalidOperationException($"The fight {Career.Playing} does not end.");
        }
        Fights++;
        return true;
    }
}
