using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>
/// A fuzz test of all screens: presses buttons and keys, drags, resizes the window and takes its focus away, all at random. Now and then it
/// returns to the first page, which must always be possible, also with the mouse or the keys alone.
/// </summary>
sealed class Wanderer(Play play, int seed, bool hasMouse, bool hasKeys)
{
    const int PressesToHome = 150, PressesToDisturb = 25, MostWays = 60, MostSteps = 25, EscapesFromEach = 3;
    const float FightTimeout = 1200, SecondsToAnswer = 1;
    const string Yes = "Left_Btn", DeleteAll = "7_deleteaccount_button";

    /// <summary>Buttons that close a pop-up, then those that leave a page.</summary>
    static readonly string[] WaysOut = ["Close_Btn", "button_back", "BackButton", "button_close"];

    static readonly (int Width, int Height)[] Windows = [(1280, 720), (640, 360), (1024, 768), (2560, 1080), (900, 1200)];

    static readonly Key[] Keys = [Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Left, Key.Right, Key.Up, Key.Down, Key.PageUp, Key.Tab,
        FightKeys.Light, FightKeys.Heavy, FightKeys.Bench[0], FightKeys.Specials[0], FightKeys.Specials[1], FightKeys.Specials[2], FightKeys.Buff];

    readonly Random _random = new(seed);
    readonly Dictionary<string, int> _seen = [];
    readonly Dictionary<string, int> _pressed = [];
    string _last = "nothing";

    public void Wander(int presses)
    {
        for (int i = 1; i <= presses; i++)
        {
            Act();
            Look();
            if (i % PressesToDisturb == 0)
                Disturb();
            if (i % PressesToHome == 0)
                GoHome();
        }
        GoHome();
        string owned = Owned;
        play.Restart();
        if (Owned != owned)
            throw new Failure($"after a restart the player owns something else: {Owned} instead of {owned}");

        play.Told.WriteLine($"        saw {_seen.Count} screens: {string.Join(", ", _seen.Keys.Order())}");
    }

    void Act()
    {
        int what = _random.Next(10);
        if (!hasMouse || hasKeys && what == 0)
        {
            Type(Keys[_random.Next(Keys.Length)]);
        }
        else if (what == 1)
        {
            _last = "a drag";
            Vector2 from = Anywhere(), to = Anywhere();
            for (int i = 0; i <= 10; i++)
                Step(play.Finger(Vector2.Lerp(from, to, i / 10f)));
        }
        else if (what == 2)
        {
            Touch(Anywhere(), "a tap");
        }
        else if (Control() is { } box)
        {
            Touch(box.Middle, box.Node.ToString()!);
        }
        for (int i = _random.Next(MostSteps); i >= 0; i--)
            Step(default);
    }

    /// <summary>Resizes the window, or takes its focus away for a moment.</summary>
    void Disturb()
    {
        if (_random.Next(2) == 0)
        {
            (int width, int height) = Windows[_random.Next(Windows.Length)];
            _last = $"a window of {width}x{height}";
            play.Resize(width, height);
        }
        else
        {
            _last = "a loss of focus";
            play.App.Pause(true);
            Step(default);
            play.App.Pause(false);
        }
        Step(default);
    }

    void Type(Key key)
    {
        if (key == Key.Escape && MainMenuContoller.Instance != null)
        {
            GoBack();
            return;
        }
        _last = $"the key {key}";
        Step(new(Keys: [key]));
        Step(default);
    }

    /// <summary>Presses Escape in the menu. That must never begin a fight or spend anything, and only the first page may ask whether to leave the game.</summary>
    void GoBack()
    {
        Rest();                     // lets the last press take effect
        if (MainMenuContoller.Instance?.Page is not { } page)
            return;

        (bool wasAsked, int[] owned) = (IsAskedToQuit, Spendable);
        Step(new(Keys: [Key.Escape]));
        Rest();
        _last = $"Escape on {page.Node.Name}";
        if (MainMenuContoller.Instance == null)
            throw new Failure($"{_last} leads out of the menu");
        if (!wasAsked && IsAskedToQuit && !(Course.IsActive ? page is TierSelectScreen : page is LandingScreen))
            throw new Failure($"{_last} asks to leave the game");
        if (Spendable.Zip(owned).Any(now => now.First < now.Second))
            throw new Failure($"{_last} costs something: the player had {string.Join(' ', owned)} and has {string.Join(' ', Spendable)}");
    }

    void Rest()
    {
        double end = Clock.Real.Now + SecondsToAnswer;
        while (Clock.Real.Now < end && !play.App.IsOver)
            Step(default);
    }

    bool IsAskedToQuit => play.App.Top.All<Label>().Any(label => label.Text == Texts.Of("exit_message"));

    /// <summary>Points, energy, buffs and batteries.</summary>
    static int[] Spendable =>
    [
        Saved.Wallet.DigiPoint, Saved.Wallet.GoldPoint, Saved.Wallet.EnergyUnits,
        .. Saved.Game.m_buffCards, Saved.Game.Robots.Values.Sum(robot => robot.Energy.Level),
    ];

    static string Owned => $"{TextOf("PlayerGameData", Saved.Game.SaveToPrefs)} {Saved.Wallet.DigiPoint} {Saved.Wallet.GoldPoint}";

    /// <summary>What has to be saved whenever the player is on the first page.</summary>
    static IEnumerable<(string Key, Action Save)> Progress =>
    [
        ("PlayerGameData", Saved.Game.SaveToPrefs), ("Wallet", Saved.Wallet.SaveToPrefs), ("GameStatsData", Saved.Stats.SaveToPrefs),
        .. Saved.Game.Robots.Values.Select(robot => ($"{robot.m_eRobotName}_card", (Action)robot.SaveToPrefs)),
    ];

    /// <summary>A record as it is saved now.</summary>
    static string TextOf(string key, Action save)
    {
        save();
        return Prefs.GetText(key);
    }

    /// <summary>A control that can be pressed now: half the time any, half the time the one that was pressed least often.</summary>
    HitBox? Control()
    {
        HitBox[] all = [.. play.App.Top.All<HitBox>().Where(box =>
            (box.Node.Get<Button>() != null || box.Node.Get<Toggle>() != null || box.Node.Get<Slider>() != null)
            && box.Node.Name != DeleteAll           // progress is needed to see all screens
            && HitTest.IsFree(play.App.Top, box))];
        if (all.Length == 0)
            return null;

        HitBox chosen = _random.Next(2) == 0 ? all[_random.Next(all.Length)] : all.MinBy(box => _pressed.GetValueOrDefault(box.Node.Name))!;
        _pressed[chosen.Node.Name] = _pressed.GetValueOrDefault(chosen.Node.Name) + 1;
        return chosen;
    }

    void Touch(Vector2 at, string what)
    {
        _last = what;
        Hands finger = play.Finger(at);
        Step(finger with { Left = false });
        Step(finger);
        Step(finger with { Left = false });
    }

    Vector2 Anywhere() => new((_random.NextSingle() - 0.5f) * Screen.Size.X, (_random.NextSingle() - 0.5f) * Screen.Size.Y);

    /// <summary>Runs a step. If the player has left the game, it is started again.</summary>
    void Step(Hands hands)
    {
        if (play.App.IsOver)
            play.Restart();
        play.StepToTheEnd(hands);
    }

    void Look()
    {
        if (MainMenuContoller.Instance?.Page is not { } shown)
            return;

        string page = shown.Node.Name;
        if (!shown.Node.Active)
            throw new Failure($"after {_last} the menu believes to show {page}, which is off");
        if (play.Errors is [var error, ..])
            throw new Failure($"after {_last} on {page}: {error}");

        _seen[page] = _seen.GetValueOrDefault(page) + 1;
        if (hasKeys && _seen[page] <= EscapesFromEach)
            GoBack();
    }

    void GoHome()
    {
        double end = Clock.Game.Now + FightTimeout;           // in the game's time, as random presses often pause it
        int ways = 0;
        while (ways < MostWays && Clock.Game.Now < end)
        {
            if (MainMenuContoller.Instance is not { } menu || Course.IsActive)
            {
                Act();          // random presses end fights and lessons
                continue;
            }
            if (menu.Page is LandingScreen && !PopUpController.IsOpen)
            {
                if (menu.PageBehind is { } behind)
                    throw new Failure($"behind the first page the way back still leads to {behind.Node.Name}");
                foreach ((string key, Action save) in Progress)
                    if (Prefs.GetText(key) is { Length: > 0 } text && TextOf(key, save) is var now && now != text)
                        throw new Failure($"{key} is not saved: {now} instead of {text}");
                return;
            }
            ways++;
            if (hasMouse && WaysOut.FirstOrDefault(name => Button(name) != null) is { } way)
                Touch(Button(way)!.Value, way);
            else if (hasMouse && menu.Page is SynergyEditTeam && Button(Yes) is { } yes)
                Touch(yes, Yes);                           // answers the question whether to discard the changed team
            else if (hasKeys)
                Array.ForEach(KeysHome(menu), Type);
            else
                Act();
            double visible = Clock.Real.Now + Input.SecondsToSee;       // a pop-up ignores presses until then
            while (Clock.Real.Now <= visible)
                Step(default);
        }
        throw new Failure($"no way leads home from {MainMenuContoller.Instance?.Page?.Node.Name ?? play.App.Scene}");
    }

    /// <summary>Escape; but if the game asks whether to discard the changed team, the keys for "yes".</summary>
    static Key[] KeysHome(MainMenuContoller menu) =>
        menu.Page is SynergyEditTeam && PopUpController.IsOpen ? [Key.Left, Key.Enter] : [Key.Escape];

    Vector2? Button(string name) =>
        Node.Named(name)?.Get<HitBox>() is { } box && HitTest.IsFree(play.App.Top, box) ? box.Middle : null;
}
