using Clankdown.Bot;
using Clankdown.Desktop;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>
/// The command "fight". A bot plays with keys, as a person would:
/// <code>
/// fight next                  starts the next fight of the career, from any page of the menu
/// fight start jackhammer razor,myrmillo --tier 3 --arena subway
///                             starts a single fight apart from the career, with the options that ./play has for --fight
/// fight begin                 goes on to the fight from the page before it
/// fight win within 300        plays until the fight is won, and fails if it is lost. In a window, write "speed 9999" before it to save time
/// fight lose within 300       strikes ten blows, so that the defeat counts, and then does nothing until the fight is lost
/// fight play 5                plays for 5 seconds
/// fight still                 from now on, the rivals only do what "fight order" tells them. First wait for the fight: until state Fight_With_AI
/// fight order HP3             the player's robot strikes this blow as soon as it can; also SP1. "!HP3": the rival does
/// fight order !weak           the next blow knocks the rival out; "weak": the player's robot. Use "fight still" first, or it may tag out
/// </code>
/// </summary>
static class FightCommand
{
    const float UsualTimeout = 400, WayTimeout = 30;

    public static void Run(Play play, ScriptLine line)
    {
        switch (line.Next("next, start, begin, win, lose, play, still or order"))
        {
            case "next":
                Next(play);
                break;
            case "start":
                Start(line);
                break;
            case "begin":
                Begin(play);
                break;
            case "win":
                End(play, line, new FightBot(Skill.Expert), isWon: true);
                break;
            case "lose":
                FightBot trying = new(Skill.Slow);
                while (Fights.Running is { IsOver: false, Report.HasTried: false })
                    play.Step(trying.Play());
                End(play, line, null, isWon: false);
                break;
            case "play":
                FightBot bot = new(Skill.Practised);
                double end = Clock.Real.Now + line.Number("the seconds");
                while (Clock.Real.Now < end)
                    play.Step(bot.Play());
                break;
            case "still":
                Order.StandStill();
                break;
            case "order":
                Give(play, Order.Read(line.Next("the move")));
                break;
            case var other:
                throw new Failure($"there is no command \"fight {other}\"");
        }
    }

    static void Start(ScriptLine line)
    {
        if (!Options.Read(["--fight", .. line.Rest()], out Options options, out string mistake))
            throw new Failure(mistake);

        TitleTeam.Leave();          // a script may begin at the title
        (options.Fight! with { Repeats = false }).Start();
    }

    static void Next(Play play)
    {
        const string Go = "Fightbutton";
        if (MainMenuContoller.Instance == null)
            throw new Failure("this is not the menu");

        MainMenuContoller.Open<PreFightScreen>();
        if (!play.Until(() => ScriptCommands.Target(play, Go) != null, WayTimeout))
            throw new Failure("the fight button cannot be pressed: the team may be unable to fight, or something covers the button");

        play.Tap(ScriptCommands.Target(play, Go)!.Value);
        Begin(play);
    }

    static void Begin(Play play)
    {
        for (double end = Clock.Real.Now + WayTimeout; !HasBegun; play.Step())
        {
            if (Clock.Real.Now > end)
                throw new Failure($"the fight has not begun after {WayTimeout} s");

            if ((ScriptCommands.Target(play, "info_bg") ?? ScriptCommands.Target(play, "next_button")) is { } wayOn)
                play.Tap(wayOn);
            else if (Questions.Node("laodingtext") != null)
                play.Step(new(Keys: [Key.Space]));
        }
    }

    static bool HasBegun => Fights.Running is { IsRunning: true };

    static void Give(Play play, Order order)
    {
        if (!play.Until(() => order.IsAllowed, UsualTimeout))
            throw new Failure("the robot cannot do this now");

        order.Give();
        play.Step();
    }

    static void End(Play play, ScriptLine line, FightBot? bot, bool isWon)
    {
        double end = Clock.Real.Now + (line.Take("within") ? line.Number("the seconds") : UsualTimeout);
        while (Fights.Running is not { IsOver: true })
        {
            if (Clock.Real.Now >= end)
                throw new Failure("the fight is not over yet");
            play.Step(bot?.Play() ?? default);
        }
        if (Fights.Running.Report is var report && report.IsWon != isWon)
            throw new Failure($"the fight ended with {report.End}");
    }
}
