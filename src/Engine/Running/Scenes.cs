namespace Clankdown.Engine;

/// <summary>Scene transitions: holds the current scene and changes to the next one.</summary>
sealed class Scenes(App app)
{
    const int StepsToSettle = 2;

    readonly Dictionary<string, Action<Node>> _defined = [];
    long _changed;

    public string Name { get; private set; } = "";
    public string? Next { private get; set; }
    public bool IsSettled => app.Steps - _changed >= StepsToSettle;

    public void Define(string name, Action<Node> build) => _defined[name] = build;

    /// <summary>Replaces the current scene by the one that was asked for. Called at the end of a step.</summary>
    public void Change()
    {
        if (Next is not { } name)
            return;

        Next = null;
        if (BuilderOf(name) is { } build)
            Change(name, build);
        else
            app.Host.Log(LogLevel.Error, $"There is no scene \"{name}\": \"{Name}\" stays.");
    }

    Action<Node>? BuilderOf(string name) =>
        _defined.GetValueOrDefault(name) ?? (Content.Load<SceneFile>(SceneFile.Folder + name) is { } file ? file.Build : null);

    void Change(string name, Action<Node> build)
    {
        foreach (Node node in app.Top.Children.ToArray())
            if (!node.Survives)
                node.Destroy();
        app.Schedule.Tidy();
        Content.Forget();
        Name = name;
        _changed = app.Steps;
        app.Host.Log(LogLevel.Debug, $"Scene {name}");
        App.Try(() => app.Creation.Build(() => build(app.Top)));
    }
}
