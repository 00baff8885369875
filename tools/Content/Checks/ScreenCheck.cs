using System.Reflection;

namespace Clankdown.Tools;

/// <summary>Checks that all layouts and scenes can be built.</summary>
static class ScreenCheck
{
    const float SecondsOfScene = 0.1f;

    public static IEnumerable<Check> Each =>
    [
        .. Names("screens").Select(layout => new Check(() => Play(app => Make(layout)))),
        .. Names("scenes").Select(path => path["scenes/".Length..]).Where(scene => !scene.Contains('/')).Select(scene => new Check(() => Play(app => Open(app, scene)))),
    ];

    static IEnumerable<string> Names(string folder) =>
        ContentFolder.Shipped.List(folder).Where(path => ContentFolder.Shipped.File(path, ending => ending == ".xml") != null);

    static void Open(App app, string scene)
    {
        Boot.Start(app);
        if (Enum.TryParse(scene, out eArena arena) && arena < eArena.GameMenu)
            new TrialFight { Arena = scene }.Start();
        else
            app.Load(scene);
        ((HeadlessHost)app.Host).Run(app, SecondsOfScene);
        HashSet<string> made = [.. ContentFolder.Shipped.List("screens/parts").SelectMany(part => Quoted.Find(part + ".xml", "name").Concat(Quoted.Find(part + ".xml", "picture"))).Select(name => name.Value)];
        FindLostButtons(app.Top, made.Contains);
        FindLostWidgets(app.Top);
    }

    static void Make(string layout)
    {
        if (Content.Make(layout) is { } made)
            FindLostButtons(made, _ => false);
    }

    /// <summary>Finds buttons that the code uses but the layout lacks.</summary>
    /// <param name="comes">Whether the code may add a button of this name later.</param>
    static void FindLostButtons(Node top, Func<string, bool> comes)
    {
        foreach (Component component in top.All<Component>(off: true))
            foreach (string button in Handlers.OfButtons(component.GetType()).Where(button => component.Node.Search(button) == null && !comes(button)))
                Log.Error($"content/{component.Node.Source}: {component.Node} has lost the button {button}");
    }

    /// <summary>Finds widgets that the layout lacks: reads each property that looks up a node or a component.</summary>
    static void FindLostWidgets(Node top)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (Component component in top.All<Component>(off: true))
            for (Type type = component.GetType(); type != typeof(Component); type = type.BaseType!)
                foreach (PropertyInfo property in type.GetProperties(Own).Where(property => property.SetMethod == null && IsPart(property.PropertyType)))
                    try
                    {
                        property.GetValue(component);
                    }
                    catch (TargetInvocationException e) when (e.InnerException is ContentError or KeyNotFoundException)
                    {
                        Log.Error($"{ContentError.Name(e)} ({type.Name}.{property.Name})");
                    }
                    catch (TargetInvocationException)
                    {
                        // it needs a fight, or something else that is not there yet
                    }
    }

    static bool IsPart(Type type) => type == typeof(Node) || type.IsSubclassOf(typeof(Component));

    static IEnumerable<string> Play(Action<App> play)
    {
        using HeadlessHost host = new();
        using App app = new(host);
        play(app);
        return [.. host.Lines.Where(line => line.Level >= LogLevel.Warning).Select(line => line.Text)];
    }
}
