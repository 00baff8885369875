using System.Numerics;
using System.Text.RegularExpressions;
using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Visits all screens of the menu, and presses each kind of control once.</summary>
public sealed partial class MenuVisitor(string language, Vector2 window)
{
    const int StepsToRest = 100, StepsToSound = 6, MostPresses = 700;
    const string Menu = "GameMenu", Languages = "Language_root";

    readonly HashSet<string> _pressed = [], _controls = [];
    readonly HashSet<Type> _seen = [];
    readonly HashSet<(string, string)> _mistakes = [];
    readonly Queue<Type> _screens = [];

    /// <summary>All pages of the loaded menu, without the top bar and the foreman, who speaks over them. The first page is open already, and comes last.</summary>
    public static Type[] Screens =>
    [
        .. App.Current.Top.All<BaseScreen>(off: true).Where(page => page is not (UserDataScreen or TierTauntScreen))
            .OrderBy(page => page is LandingScreen).Select(page => page.GetType()),
    ];

    public IReadOnlyCollection<(string Place, string Mistake)> Visit()
    {
        using HeadlessHost host = new() { Window = window };
        using App app = new(host);
        ArtContent.Register();
        app.Input.Tapped = MenuSounds.Answer;
        Veteran.Become();
        DailyCalendar.Remember(GameDate.Today);                // otherwise the menu begins with the reward, and turns the page by itself
        LanguageSetting.Choose(Enum.Parse<eLangauges>(language));
        app.Load(Menu);
        Rest(app);
        Type[] all = Screens;
        foreach (Type screen in all)
            _screens.Enqueue(screen);
        Look(app);
        for (int presses = 0; presses < MostPresses; presses++)
        {
            if (Fresh(app) is { } control)
                Press(app, control);
            else if (!Leave(app))
                break;
            Look(app);
        }
        foreach (Type screen in all.Except(_seen))
            _mistakes.Add((language, $"{screen.Name} was never shown"));
        foreach (string error in host.Errors)
            _mistakes.Add(("the log", error));
        return _mistakes;
    }

    void Look(App app)
    {
        if (MainMenuContoller.Instance?.Page is not { } page)
            return;

        _seen.Add(page.GetType());
        bool isNew = _controls.Add(string.Join(' ', new KeyTargets(app).Reachable().Select(ShownText.Path)));     // the check is slow with long lists
        IEnumerable<string> unreached = isNew ? KeyCheck.Find(app) : [];        // scrolls, and meanwhile a notice may come
        foreach (DropDownNotification notice in app.Top.All<DropDownNotification>())
            notice.Node["Top/panel"].Own<TweenPosition>().Factor = 1;           // in its place, even if it is still sliding there
        foreach (string mistake in TextPlaces.Find(app.Top).Concat(OverlapCheck.Find(app.Top))
            .Concat(ControlCheck.FindCut(app.Top)).Concat(ControlCheck.FindDead(app.Top)).Concat(unreached))
            _mistakes.Add((page.Node.Name, $"{language}: {mistake}"));
    }

    /// <summary>Finds a control of a kind that was not pressed on this screen yet.</summary>
    HitBox? Fresh(App app)
    {
        foreach (HitBox box in app.Top.All<HitBox>())
            if ((box.Node.Get<Button>() is { Active: true } || box.Node.Get<Toggle>() is { Active: true }) && !IsBelow(box.Node, Languages)
                && HitTest.IsFree(app.Top, box) && _pressed.Add($"{MainMenuContoller.Instance?.Page?.Node.Name} {Kind(box.Node)}"))
                return box;
        return null;
    }

    /// <summary>Goes back or, from the first page, to a screen that was not reached by buttons; false if all were seen.</summary>
    bool Leave(App app)
    {
        if (MainMenuContoller.Instance is not { } menu)
        {
            app.Load(Menu);
            Rest(app);
            return true;
        }
        if (PopUpController.IsOpen || menu.Screen<TierTauntScreen>().bTauntActive || QuestMenuController.Instance?.AnyPanelOpened() == true)
        {
            app.Step(new(Keys: [Key.Escape]));
            Rest(app);
            return true;
        }
        if (menu.Page is not LandingScreen)
        {
            BaseScreen? left = menu.Page;
            menu.BackButtonPressed();
            Rest(app);
            if (menu.Page == left)
            {
                menu.StartAt<LandingScreen>();
                Rest(app);
            }
            return true;
        }
        while (_screens.TryDequeue(out Type? screen))
            if (_seen.Add(screen))
            {
                menu.Open(screen);
                Rest(app);
                return true;
            }
        return false;
    }

    /// <summary>Presses twice if nothing happens: a page that has just opened may still move.</summary>
    void Press(App app, HitBox box)
    {
        (BaseScreen? page, string control) = (MainMenuContoller.Instance?.Page, ShownText.Path(box.Node));
        bool isHeard = IsHeard(app, box);
        Rest(app);
        if (!isHeard && box.Alive && MainMenuContoller.Instance?.Page == page)
        {
            isHeard = IsHeard(app, box);
            Rest(app);
        }
        if (!isHeard)
            _mistakes.Add((page?.Node.Name ?? "", $"{control}: pressing this plays no sound"));
    }

    static bool IsHeard(App app, HitBox box)
    {
        Vector2 at = box.Middle;
        Voice[] before = [.. Sounds.Listen()];
        app.Step(new(at));
        app.Step(new(at, Left: true));
        app.Step(new(at));
        for (int i = 0; i < StepsToSound && Sounds.Listen().All(before.Contains); i++)
            app.Step(default);
        return !Sounds.Listen().All(before.Contains);
    }

    static void Rest(App app)
    {
        for (int i = 0; i < StepsToRest; i++)
            app.Step(default);
        if (app.Scene is not (Menu or ""))
        {
            app.Load(Menu);
            Rest(app);
        }
    }

    /// <summary>The path of a control without numbers. All items of a list have the same.</summary>
    static string Kind(Node node)
    {
        if (node.Parent is not { } parent)
            return "";

        bool isOneOfMany = parent.Get<Grid>() != null || parent.Name is "slot";
        return $"{Kind(parent)}/{(isOneOfMany ? "" : Number().Replace(node.Name, ""))}";
    }

    static bool IsBelow(Node? node, string name)
    {
        for (; node != null; node = node.Parent)
            if (node.Name == name)
                return true;
        return false;
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
