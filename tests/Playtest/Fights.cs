using Clankdown.Bot;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>
/// Fights are played by keys, as a person would:
/// <code>
/// fight next                  the player's own next one in the career, from any page of the menu
/// fight start jackhammer,mrsmashy,starfighter razor,myrmillo,dreadbot tier 3 arena subway buffs diminisher     all of it may be left out;
///                             robots made for this fight alone: the player's own learn nothing in it
/// fight foreman 5 khan,drakon,osiris     the last fight of a works, as the career has it; the team may be left out
/// fight begin                 goes there from the page before it: past the buffs, if there are any to choose, and with a key past the picture of both teams
/// fight win within 300        fails if it is lost. In a window this takes as long as for a person, unless "speed 9999" stands before it
/// fight lose within 300       stands there and takes it
/// fight play 5                goes on for some seconds
/// fight still                 the rivals only do what they are told
/// fight order HP3             the player's robot does this, once the fight allows it: also SP1; "!HP3": the rival does
/// fight order !weak           the next blow knocks the rival out; "weak": the player's robot. Behind "fight still", or it may tag out first
/// </code>
/// </summary>
static class Fights
{
    const float UsualTimeout = 400, WayTimeout = 30;

    public static void Run(Play play, ScriptLine line)
    {
        switch (line.Next("next, start, foreman, begin, win, lose, play, still or order"))
        {
            case "next":
                Next(play);
                break;
            case "start":
                Start(line);
                break;
            case "foreman":
                int works = (int)line.Number("the works");
                TitleTeam.Leave();          // a script may begin at the title
                GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
                new LadderFight(works - 1, GameProgressionController.Instance.TierInfo[works - 1] - 1, line.TakeRobots()).Start();
                break;
            case "begin":
                Begin(play);
                break;
            case "win":
                End(play, line, new FightBot(Skill.Expert), GameState.GameWon);
                break;
            case "lose":
                End(play, line, null, GameState.GameLose);
                break;
            case "play":
                FightBot bot = new(Skill.Practised);
                for (double end = Clock.Real.Now + line.Number("the seconds"); Clock.Real.Now < end;)
                    play.Step(bot.Play());
                break;
            case "still":
                Order.StandStill();
                break;
            case "order":
                Give(play, Order.Read(line.Next("the move")));
                break;
            case var other:
                throw new Failure($"a fight cannot {other}");
        }
    }

    static void Start(ScriptLine line)
    {
        TrialFight fight = new();
        if (line.TakeRobots() is { } own)
            fight = fight with { Players = own };
        if (line.TakeRobots() is { } rivals)
            fight = fight with { Opponents = rivals };
        if (line.Take("tier"))
            fight = fight with { Tier = (int)line.Number("the tier") };
        if (line.Take("arena"))
            fight = fight with { Arena = line.Next("the arena") };
        if (line.Take("buffs"))
            fight = fight with { Buffs = Buffs.Read(line.Next("the buffs")) ?? throw new Failure($"no such buffs, only {string.Join(", ", Buffs.All)}") };
        TitleTeam.Leave();          // a script may begin at the title
        fight.Start();
    }

    static void Next(Play play)
    {
        const string Go = "Fightbutton";
        MainMenuContoller menu = MainMenuContoller.Instance ?? throw new Failure("this is not the menu");
        menu.PushScreen(MenuScreenNames.PREFIGHT_SCREEN);
        if (!play.Until(() => ScriptCommands.Target(play, Go) != null, WayTimeout))
            throw new Failure("the team cannot fight now, or a hint covers the button: a picture shows it");

        play.Tap(ScriptCommands.Target(play, Go)!.Value);
        Begin(play);
    }

    static void Begin(Play play)
    {
        for (double end = Clock.Real.Now + WayTimeout; !HasBegun; play.Step())
        {
            if (Clock.Real.Now > end)
                throw new Failure("nothing leads to the fight");

            if ((ScriptCommands.Target(play, "info_bg") ?? ScriptCommands.Target(play, "next_button")) is { } wayOn)
                play.Tap(wayOn);
            else if (Questions.Node("laodingtext") != null)
                play.Step(new(Keys: [Key.Space]));
        }
    }

    static bool HasBegun => GameStateMachine.State == GameState.Fight_With_AI;

    static void Give(Play play, Order order)
    {
        if (!play.Until(() => order.IsAllowed, UsualTimeout))
            throw new Failure("the fight does not allow it");

        order.Give();
        play.Step();
    }

    static void End(Play play, ScriptLine line, FightBot? bot, GameState wanted)
    {
        double end = Clock.Real.Now + (line.Take("within") ? line.Number("the seconds") : UsualTimeout);
        while (GameStateMachine.State is not (GameState.GameWon or GameState.GameLose or GameState.GameOver))
        {
            if (Clock.Real.Now >= end)
                throw new Failure("the fight is not over yet");
            play.Step(bot?.Play() ?? default);
        }
        if (GameStateMachine.State != wanted)
            throw new Failure($"it ended with {GameStateMachine.State}");
    }
}
