namespace Clankdown.Rules;

/// <summary>One robot against another, once a day. The player's is borrowed. Every change is saved at once.</summary>
public sealed class Exhibition(long timerId, Exhibition.ExhibitionState state, eRobotCardName player, eRobotCardName opponent, int reward, eArena arena)
{
    /// <summary>The state of the day's exhibition.</summary>
    public enum ExhibitionState
    {
        None = -1,
        ReadyForPrepone,
        Fight,
        Intransit,
        Claim,
        Completed,
    }

    const string Key = "Exhibition_";

    ExhibitionState _state = state;

    /// <summary>Raised when one has been created, and when its state has changed.</summary>
    public static readonly Signal<Exhibition> Changed = new();

    /// <summary>Raised when its reward has been paid.</summary>
    public static readonly Signal<Exhibition> Paid = new();

    /// <summary>The number of its day.</summary>
    public long TimerId { get; private set; } = timerId;

    /// <summary>The reward in digi points, also for a lost fight.</summary>
    public int Reward { get; private set; } = reward;

    public eRobotCardName player { get; private set; } = player;
    public eRobotCardName opponent { get; private set; } = opponent;
    public eArena arena { get; private set; } = arena;

    public ExhibitionState State
    {
        get => _state;
        set
        {
            if (value == _state)
                return;

            _state = value;
            if (value == ExhibitionState.Completed)
                Prefs.Delete(Key + TimerId);
            else
                SaveToPrefs();
            Changed.Send(this);
        }
    }

    public bool IsInPrepone => _state == ExhibitionState.ReadyForPrepone;
    public bool IsActive => _state == ExhibitionState.Fight;
    public bool IsInTransit => _state == ExhibitionState.Intransit;
    public bool IsWaitingForClaim => _state == ExhibitionState.Claim;
    public bool IsOver => _state == ExhibitionState.Completed;

    /// <summary>Loads the one of a period as it was saved; null if there is none.</summary>
    public static Exhibition? GetExhibition(long timerId)
    {
        Exhibition found = new(timerId, ExhibitionState.None, eRobotCardName.none, eRobotCardName.none, reward: 0, eArena.none);
        if (timerId < 0 || !SavedRecord.Load(Key + timerId, found.Fields))
            return null;
        if (!found.IsOver)
            return found;

        Prefs.Delete(Key + timerId);
        return null;
    }

    /// <summary>The fight has begun.</summary>
    public void SetExhibitionInTransist() => Move(ExhibitionState.Fight, ExhibitionState.Intransit);

    /// <summary>Makes an exhibition that was interrupted available again.</summary>
    public void SetExhibitionCancel() => Move(ExhibitionState.Intransit, ExhibitionState.Fight);

    /// <summary>Records that the exhibition was fought to the end, whoever has won.</summary>
    public void SetExhibitionUnderClaim() => Move(ExhibitionState.Intransit, ExhibitionState.Claim);

    void Fields(SavedRecord saved)
    {
        TimerId = saved.Long("day", TimerId);
        _state = saved.Enum("state", _state);
        player = saved.Enum("player", player);
        opponent = saved.Enum("opponent", opponent);
        Reward = saved.Int("reward", Reward);
        arena = saved.Enum("arena", arena);
    }

    internal void SaveToPrefs() => SavedRecord.Save(Key + TimerId, Fields);

    void Move(ExhibitionState from, ExhibitionState to)
    {
        if (_state == from)
            State = to;
    }
}
