namespace Clankdown.Engine;

/// <summary>The only way from other threads into the game: a thread-safe queue of calls, which are made at the start of each step.</summary>
sealed class Mailbox
{
    readonly Lock _gate = new();
    List<Action> _posted = [], _taken = [];

    public void Post(Action action)
    {
        lock (_gate)
            _posted.Add(action);
    }

    /// <summary>Runs what was posted, in order. What is posted meanwhile waits for the next step.</summary>
    public void Deliver(Stage stage)
    {
        lock (_gate)
        {
            if (_posted.Count == 0)
                return;
            (_posted, _taken) = (_taken, _posted);
        }
        foreach (Action action in _taken)
            stage.Try(action);
        _taken.Clear();
    }
}
