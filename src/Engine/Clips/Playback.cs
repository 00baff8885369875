namespace Clankdown.Engine;

/// <summary>Advances all clips of the game, then raises the events that they passed.</summary>
sealed class Playback
{
    const int Capacity = 32;        // events in one step, so that the list does not grow during a fight

    readonly List<ClipPlayer> _players = [];
    readonly List<(ClipPlayer Player, ClipEvent Event)> _passed = new(Capacity);

    /// <summary>The game time that passes in this step.</summary>
    public double Seconds => Clock.Game.Exact;

    public void Add(ClipPlayer player) => _players.Add(player);

    public void Drop(ClipPlayer player) => _players.Remove(player);

    public void Step()
    {
        for (int i = 0; i < _players.Count; i++)
            _players[i].Tell(static player => ((ClipPlayer)player).Advance());
        for (int i = 0; i < _passed.Count; i++)
        {
            var (player, passed) = _passed[i];
            if (player.Active)
                Handlers.Raise(player.Node, passed.Name, passed.Text);
        }
        _passed.Clear();
    }

    /// <summary>Collects the events between two times in order; those of the same moment as they were added.</summary>
    public void Pass(ClipPlayer player, Clip clip, double from, double to, bool withStart)
    {
        int first = _passed.Count;
        foreach (ClipEvent passed in clip.Events)
        {
            float at = Math.Min(passed.Time, clip.Length);
            bool isBehindStart = withStart ? at >= (float)from : at > (float)from;
            if (isBehindStart && at <= (float)to)
                _passed.Add((player, passed));
        }
        // an insertion sort, which keeps equal events in order and allocates nothing
        for (int i = first + 1; i < _passed.Count; i++)
            for (int j = i; j > first && _passed[j - 1].Event.Time > _passed[j].Event.Time; j--)
                (_passed[j - 1], _passed[j]) = (_passed[j], _passed[j - 1]);
    }
}
