namespace Clankdown.Engine;

/// <summary>Delayed calls (timers) and coroutines, in the order in which they were started.</summary>
sealed class Waits(App app)
{
    record struct Waiting(Component? Host, Wait Wait, long Since, Action? Call, Routine? Routine);

    readonly List<Waiting> _all = [];

    public void Add(Component host, Wait wait, Action call) => _all.Add(new(host, wait, app.Steps, call, null));

    public void Cancel(Component host, Action call)
    {
        for (int i = 0; i < _all.Count; i++)
            if (_all[i].Host == host && _all[i].Call == call)
                _all[i] = default;
    }

    /// <summary>Cancels all delayed calls and coroutines of a component.</summary>
    public void Forget(Component host)
    {
        for (int i = 0; i < _all.Count; i++)
        {
            if (_all[i].Host != host)
                continue;
            Routine? routine = _all[i].Routine;
            _all[i] = default;
            if (routine != null)
                App.Try(routine.Stop, host.Node);
        }
    }

    public Routine Start(Component host, IEnumerable<Wait> steps)
    {
        Routine routine = new(steps);
        GoOn(host, routine);
        return routine;
    }

    /// <summary>Runs those that were started in an earlier step and are due.</summary>
    public void Step()
    {
        int count = _all.Count;
        for (int i = 0; i < count; i++)
        {
            Waiting due = _all[i];
            if (due.Host == null || due.Since >= app.Steps || !due.Wait.IsOver)
                continue;
            _all[i] = default;
            if (due.Call != null)
                App.Try(due.Call, due.Host.Node);
            else
                GoOn(due.Host, due.Routine!);
        }
        _all.RemoveAll(static w => w.Host == null);
    }

    void GoOn(Component host, Routine routine)
    {
        try
        {
            if (routine.Move() is not { } wait)
                return;
            if (host.Removed)
                routine.Stop();
            else
                _all.Add(new(host, wait, app.Steps, null, routine));
        }
        catch (Exception e)
        {
            Log.Failure(host.Node, e);
        }
    }
}
