namespace Clankdown.Game;

/// <summary>A typewriter effect on the label beside it: starts by itself each time the label appears, and cannot be skipped. See also PlayTypeEffect.</summary>
public sealed class TypeEffect : Component
{
    readonly Typewriter _typewriter = new();

    Label? mLabel;
    bool mReset = true;

    public static ref Action? TextFinished => ref App.State<Events>().Finished;

    public int charsPerSecond { get; set; } = 40;

    protected override void OnEnable() => mReset = true;

    protected override void OnStep()
    {
        if (mReset)
            Restart();
        if (_typewriter.IsDone)
            return;

        bool isDone = _typewriter.Type(charsPerSecond);
        _typewriter.Show(mLabel!);
        if (isDone)
            TextFinished?.Invoke();
    }

    void Restart()
    {
        mReset = false;
        mLabel = Node.Get<Label>();
        _typewriter.Begin(mLabel?.Whole ?? "");
    }

    sealed class Events
    {
        public Action? Finished;
    }
}
