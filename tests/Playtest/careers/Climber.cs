using Clankdown.Bot;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>
/// Plays a career from its start, a few hours each day: takes the lessons, goes from fight to fight through the real menus, and spends what was won.
/// </summary>
sealed partial class Climber(Play play, Skill skill)
{
    const float Look = 0.7f;            // seconds that a person needs to find the next button
    const float LongestFight = 900, LongestWay = 600;
    const int StepsToBuff = 600;

    static readonly QuestTarget.Actions[] Specials = [QuestTarget.Actions.SP_1, QuestTarget.Actions.SP_2, QuestTarget.Actions.SP_3];

    FightBot _bot = new(skill, play.Seed);
    double _bell, _earlier, _ended;
    int _lostInRow, _steps;
    bool _isFighting;

    public Diary Diary { get; } = new();

    /// <summary>Seconds that the player has spent with the game, from evening to evening.</summary>
    double Played => _earlier + Clock.Real.Now;

    /// <summary>The player's skill; the bot saves its points for a special that a task asks for.</summary>
    Skill Wish => skill with
    {
        LeastSpecial = (QuestSystem.OnGoingSet?.QuestList ?? []).Where(task => task is { IsActive: true, IsWaitingForClaim: false })
            .Select(task => 1 + Array.IndexOf(Specials, task.Terms.Blows)).Append(1).Max(),
    };

    /// <summary>Plays until so many works are won, or so many fights fought.</summary>
    public void Climb(int works, int fights)
    {
        play.Fresh(withLessons: true);
        while (_isFighting || !Career.IsWorksWon(works - 1) && Diary.Fights.Count < fights)
            Act();
    }

    void Act()
    {
        if (Fights.Running is { IsDecided: false } teams)
        {
            Fight(teams);
            return;
        }
        play.Wait(Look);
        if (Played - _ended > LongestWay)
            throw new Failure($"the next fight has not begun after {LongestWay} s: {play.Describe()}");

        if (MainMenuContoller.Instance is { } menu)
            Walk(menu);
        else if (Press("nguiWinScreen/BottomRight/forwardbtn") || Press("WinScreenFtue/BottomRight/forwardbtn"))
            CountFight();
        else if (!Press("Accept_Btn"))
            Type(Key.Space);
    }

    void Fight(TagTeamController teams)
    {
        bool asksForBuff = false;
        if (teams.IsRunning && teams.Players.Current >= 0)
        {
            if (!_isFighting)
            {
                _isFighting = true;
                _bell = Clock.Real.Now;
                _bot = new FightBot(Wish, play.Seed * 1000 + Diary.Fights.Count);
            }
            if (Clock.Real.Since(_bell) > LongestFight)
                throw new Failure($"the fight has not ended after {LongestFight} s");
            Diary.Watch(teams);
            if (_lostInRow > 0)
            {
                _steps++;
                asksForBuff = _steps % StepsToBuff == 0;
            }
        }
        play.Step(asksForBuff ? new(Keys: [FightKeys.Buff]) : _bot.Play());
    }

    void CountFight()
    {
        if (!_isFighting)
            return;

        (_isFighting, _ended) = (false, Played);
        FightAnalysisData fight = Fights.Last!;
        _lostInRow = fight.IsWon ? 0 : _lostInRow + 1;
        Diary.Close(fight, Played / 60);
    }
}
