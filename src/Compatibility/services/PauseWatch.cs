namespace Clankdown.Compatibility;

/// <summary>Tells scripts when the player leaves the game or returns. It watches as soon as somebody listens.</summary>
public sealed class PauseWatch : Component
{
    internal sealed class Data
    {
        public Action<bool>? Paused, Focused, Last;
        public Action<string>? Start, End;
        public PauseWatch? Watch;
    }

    internal static Data Listeners
    {
        get
        {
            Data all = App.State<Data>();
            all.Watch ??= One<PauseWatch>(nameof(PauseWatch), survives: true);
            return all;
        }
    }

    protected override void OnPause(bool paused) => QNEngineMainThreadHelper.DuringPause<PluginsManager>(() =>
    {
        Listeners.Focused?.Invoke(!paused);
        Listeners.Paused?.Invoke(paused);
        Listeners.Last?.Invoke(paused);
    });

    /// <summary>The game ends.</summary>
    protected override void OnDestroy() => Listeners.Paused?.Invoke(true);
}
