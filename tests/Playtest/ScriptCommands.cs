using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Clankdown.Bot;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>All commands of a script. To add one, add a line to the table.</summary>
static partial class ScriptCommands
{
    const float UsualTimeout = 10;

    static readonly Dictionary<string, Action<Play, ScriptLine>> All = new()
    {
        ["fresh"] = (play, line) => play.Fresh(line.Take("lessons")),      // starts the game for a new player, without the lessons; "fresh lessons": with them
        ["restart"] = (play, _) => play.Restart(),          // ends the game and starts it again with the same saves
        ["enter"] = (play, _) => Enter(play),               // goes from the title to the menu
        ["show"] = Show,                                    // show tier_unlock_screen: opens a page of the menu; show khan: shows a robot
        ["load"] = (_, line) => App.Current.Load(line.Next("the scene")),      // load GameMenu
        ["wait"] = (play, line) => play.Wait(line.Number("the seconds")),
        ["until"] = Until,                                  // until scene GameMenu within 30; until value PATH below 0.5. Questions.cs lists all conditions
        ["expect"] = Expect,                                // expect node DigiPoint text "< 500" (< is the coin); expect log "…": allows an error in the log
        ["tell"] = Tell,                                    // tell Saved.Wallet.GoldPoint: prints the value
        ["press"] = Press,                                  // press mode_0: taps the node with this name or path, as soon as it can be touched
        ["pass"] = Pass,                                    // pass NextBtn within 5: the same, but goes on if it does not appear
        ["tap"] = (play, line) => play.Tap(Place(line)),    // tap X Y: from the middle of the screen, y up; the screen is 720 high
        ["drag"] = Drag,                                    // drag X Y X Y SECONDS
        ["wheel"] = Wheel,                                  // wheel grid_robot -3: turns the mouse wheel three notches down over a node
        ["count"] = Count,                                  // prints the presses and seconds since the last "count", and starts again from 0
        ["key"] = Key,                                      // key Escape; key 4
        ["choose"] = (play, line) => new KeyPlayer(play).Choose(line.Next("the node")),        // choose Fightbutton: moves the keyboard focus there with the arrow keys
        ["hold"] = Hold,                                    // hold block 1.5; hold Space 1
        ["window"] = Resize,                                // window 800x600: resizes the window
        ["wander"] = Wander,                                // wander 10000: so many random presses, keys and drags; wander 3000 keys (or mouse): with these alone
        ["veteran"] = Become,                               // gives the player all robots and the first four works; veteran last: the first eight, with the best robots
        ["career"] = GoTo,                                  // career 1 3 4, before "enter": the next fight is the fourth of the third ladder in the first works
        ["fight"] = FightCommand.Run,                       // fight next; fight win within 300; fight order weak. FightCommand.cs explains them all
        ["set"] = Set,                                      // set pref KEY VALUE; set balance NAME NUMBER: takes effect at the next start
        ["clock"] = MoveClock,                              // clock +1d; also h, m and s. Each script begins on Thursday, 1 January 2026, at noon
        ["speed"] = (play, line) => play.SetSpeed(line.Number("times real time")),      // speed 50: skips quickly to what you want to see; then speed 1
        ["sampler"] = (play, _) => Sampler.Show(play),      // shows one of everything that the interface can draw
        ["quality"] = Choose,                               // quality low; also medium and high
        ["picture"] = (play, line) => Save(play, line.Next("the file")),    // picture menu.png: saves a screenshot, if there is a window
        ["film"] = Film,                                    // film fall 12 every 6: 12 screenshots, 6 steps apart: fall00.png …
                                                            // film guard 12 every 4 block: holds the guard (or a key) meanwhile; film fight 60 every 10 play: a bot fights
    };

    public static void Run(Play play, ScriptLine line)
    {
        string name = line.Next("the command");
        if (!All.TryGetValue(name, out var command))
            throw new Failure($"there is no command {name}, only {string.Join(", ", All.Keys)}");

        if (name != "fresh" && !line.Text.StartsWith("set balance"))
            _ = play.App;                   // fails if no game is running
        command(play, line);
        line.End();
    }

    static void Enter(Play play)
    {
        const float Look = 0.7f, Longest = 40;              // seconds
        for (double end = Clock.Real.Now + Longest; play.App.Scene != "GameMenu"; play.Wait(Look))
        {
            if (Clock.Real.Now > end)
                throw new Failure($"the menu has not opened after {Longest} s");
            if (Target(play, "Accept_Btn") is { } accept)
                play.Tap(accept);
            else
                play.Step(new(Keys: [Engine.Key.Space]));
        }
    }

    static void Until(Play play, ScriptLine line)
    {
        Func<bool> holds = Questions.Read(play, line);
        float timeout = line.Take("within") ? line.Number("the seconds") : UsualTimeout;
        line.End();                         // fails now rather than after the time-out
        if (!play.Until(holds, timeout))
            throw new Failure($"not within {timeout} s");
    }

    static void Expect(Play play, ScriptLine line)
    {
        if (line.Take("log"))
        {
            string error = line.Next("the error");
            if (!play.Errors.Any(e => e.Contains(error)))
                throw new Failure("the log does not contain this error");
            play.Expect(error);
        }
        else if (!Questions.Read(play, line)())
        {
            throw new Failure("this is not the case");
        }
    }

    /// <summary>Waits until the title is complete.</summary>
    static void Become(Play play, ScriptLine line)
    {
        if (play.App.Scene == "Start")
            play.Until(() => Questions.Node("press_key") != null, UsualTimeout);
        Veteran.Become(isAtTheEnd: line.Take("last"));
    }

    static void GoTo(Play play, ScriptLine line)
    {
        int works = (int)line.Number("the works"), ladder = (int)line.Number("the ladder"), fight = (int)line.Number("the fight");
        Veteran.GoTo(works, ladder, fight);
    }

    static void Show(Play play, ScriptLine line)
    {
        MainMenuContoller menu = MainMenuContoller.Instance ?? throw new Failure("this is not the menu");
        string page = line.Next("the page or robot");
        if (Enum.TryParse(page, out eRobotCardName robot))
        {
            if (menu.Page is ShowCaseScreen)
                menu.PopScreen();
            ShowCaseScreen.Open(robot);
        }
        else
            menu.Open(menu.Node.All<BaseScreen>(off: true).FirstOrDefault(screen => screen.Node.Name == page)?.GetType() ?? throw new Failure($"the menu has no {page}"));
    }

    static void Press(Play play, ScriptLine line)
    {
        string path = line.Next("the node");
        if (!play.Until(() => Target(play, path) != null, UsualTimeout))
            throw new Failure(Questions.Node(path) is { } node ? $"{node} cannot be touched: it is disabled, covered, or scrolled out of view" : Questions.Missing(path));

        play.Tap(Target(play, path)!.Value);
    }

    static void Pass(Play play, ScriptLine line)
    {
        string path = line.Next("the node");
        float timeout = line.Take("within") ? line.Number("the seconds") : UsualTimeout;
        if (play.Until(() => Target(play, path) != null, timeout))
            play.Tap(Target(play, path)!.Value);
    }

    /// <summary>Where to touch a node; null if something covers it, or if it has only just appeared.</summary>
    internal static Vector2? Target(Play play, string path)
    {
        HitBox? box = Questions.Node(path)?.All<HitBox>().FirstOrDefault();
        return box != null && HitTest.IsFree(play.App.Top, box) && play.App.Input.CanPress(box.Node) ? box.Middle : null;
    }

    static void Drag(Play play, ScriptLine line)
    {
        Vector2 from = Place(line), to = Place(line);
        float steps = MathF.Max(1, line.Number("the seconds") * 60);
        for (int i = 0; i <= steps; i++)
            play.Step(play.Finger(Vector2.Lerp(from, to, i / steps)));
        play.Step(play.Finger(to) with { Left = false });
    }

    static void Wheel(Play play, ScriptLine line)
    {
        string path = line.Next("the node");
        Node node = Questions.Node(path) ?? throw new Failure(Questions.Missing(path));
        Vector2 middle = new(node.World.X, node.World.Y);
        float notches = line.Number("the notches");
        for (int i = 0; i < MathF.Abs(notches); i++)
        {
            play.Step(play.Finger(middle) with { Left = false, Wheel = MathF.Sign(notches) });
            play.Wait(0.05f, play.Finger(middle) with { Left = false });
        }
    }

    static void Tell(Play play, ScriptLine line)
    {
        string path = line.Next("the value's path");
        play.Values[path] = Questions.ReadValue(path)();
        play.Told.WriteLine($"        {play.Values[path]}");
    }

    static void Count(Play play, ScriptLine line)
    {
        play.Told.WriteLine($"        {play.Presses} presses in {Clock.Real.Now - play.Counted:0.0} s");
        (play.Presses, play.Counted) = (0, Clock.Real.Now);
    }

    static void Key(Play play, ScriptLine line)
    {
        play.Presses++;
        play.Step(new(Keys: [KeyOf(line)]));
        play.Step();
    }

    static void Hold(Play play, ScriptLine line)
    {
        Hands hands = HandsOf(line);
        play.Wait(line.Number("the seconds"), hands);
        play.Step();
    }

    static void Resize(Play play, ScriptLine line)
    {
        string size = line.Next("the size");
        if (size.Split('x') is not [var wide, var high]
            || !int.TryParse(wide, CultureInfo.InvariantCulture, out int width) || !int.TryParse(high, CultureInfo.InvariantCulture, out int height))
            throw new Failure($"\"{size}\" is not a size (write 800x600)");

        play.Resize(width, height);
        play.Wait(0.1f);
    }

    static void Wander(Play play, ScriptLine line)
    {
        int presses = (int)line.Number("the presses");
        bool mouse = line.Take("mouse"), keys = line.Take("keys");
        new Wanderer(play, play.Seed, hasMouse: mouse || !keys, hasKeys: keys || !mouse).Wander(presses);
    }

    static void Set(Play play, ScriptLine line)
    {
        if (line.Take("balance"))
        {
            play.SetBalance(line.Next("the name"), line.Number("the number"));
            return;
        }
        if (!line.Take("pref"))
            throw new Failure("write \"set pref KEY VALUE\" or \"set balance NAME NUMBER\"");

        string key = line.Next("the key"), value = line.Next("the value");
        if (int.TryParse(value, CultureInfo.InvariantCulture, out int number))
            Prefs.Set(key, number);
        else
            Prefs.Set(key, value);
    }

    static void MoveClock(Play play, ScriptLine line)
    {
        string by = line.Next("the time");
        if (Span().Match(by) is not { Success: true } match)
            throw new Failure($"\"{by}\" is not a time (write +1d, +3h, +20m or +30s)");

        double number = double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture);
        play.Ahead += match.Groups[2].Value switch
        {
            "d" => TimeSpan.FromDays(number),
            "h" => TimeSpan.FromHours(number),
            "m" => TimeSpan.FromMinutes(number),
            _ => TimeSpan.FromSeconds(number),
        };
    }

    static void Choose(Play play, ScriptLine line)
    {
        string word = line.Next("the quality");
        if (!Enum.TryParse(word, ignoreCase: true, out Quality quality))
            throw new Failure($"there is no quality {word}, only {string.Join(", ", Enum.GetNames<Quality>())}");

        QualityLevel.Choose(quality);
        play.Step();
    }

    static void Film(Play play, ScriptLine line)
    {
        string name = line.Next("the name");
        int count = (int)line.Number("the pictures"), every = line.Take("every") ? (int)line.Number("the steps") : 1;
        FightBot? bot = line.Take("play") ? new(Skill.Practised, play.Seed) : null;
        Hands hands = line.IsEmpty ? default : HandsOf(line);
        for (int i = 0; i < count; i++)
        {
            Save(play, $"{name}{i:00}.png");
            for (int step = 0; step < every; step++)
                play.Step(bot?.Play() ?? hands);
        }
    }

    static void Save(Play play, string file)
    {
        if (play.Picture() is { } picture)
            play.Save(file, picture);
        else
            play.Told.WriteLine("        (no picture: add \"--window 1280x720\")");
    }

    static Vector2 Place(ScriptLine line) => new(line.Number("X"), line.Number("Y"));

    /// <summary>Input that is held down: "block" for the guard, or a key.</summary>
    static Hands HandsOf(ScriptLine line) => line.Take("block") ? new(Right: true) : new(Keys: [KeyOf(line)]);

    /// <summary>The key of a name. "4" is the key for this digit, not the enum's value 4.</summary>
    static Key KeyOf(ScriptLine line)
    {
        string name = line.Next("the key"), sign = name is [>= '0' and <= '9'] ? $"Digit{name}" : name;
        return Enum.TryParse(sign, out Key key) && $"{key}" == sign ? key
            : throw new Failure($"there is no key {name}, only {string.Join(", ", Enum.GetNames<Key>())}");
    }

    [GeneratedRegex(@"^([+-]\d+)([dhms])$")]
    private static partial Regex Span();
}
