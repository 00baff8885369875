namespace Clankdown.Compatibility;

/// <summary>Finds moves in the last few codes of a pad. The fight is played by gestures, so nothing creates it.</summary>
public sealed class InputBuffer
{
    const string Mapping = "data/input_control/buffer_controls_mapping";
    const int Slots = 6;
    const float SlotSeconds = 0.5f;

    /// <summary>The newest first.</summary>
    readonly (InputControl Code, double Time)[] _slots = new (InputControl, double)[Slots];

    readonly Dictionary<string, eCharacterState> _moves = [];

    public InputBuffer()
    {
        foreach (string[] line in (Utility.GetLocalFileData(Mapping) ?? []).Where(line => !line.StartsWith('#')).Select(line => line.Trim().Split('-')))
            if (line is [var state, var codes] && Strings.TryParseMember(state, out eCharacterState move))
                _moves[codes] = move;
    }

    public void Push(InputControl code)
    {
        Array.Copy(_slots, 0, _slots, 1, Slots - 1);
        _slots[0] = (code, Clock.Game.Now);
    }

    public void Update()
    {
        foreach (ref var slot in _slots.AsSpan())
            if (Clock.Game.Since(slot.Time) > SlotSeconds)
                slot = default;
    }

    /// <summary>The move with the longest row of codes.</summary>
    public eCharacterState GetMove()
    {
        for (int length = Slots; length > 1; length--)
            if (_moves.TryGetValue(string.Join(',', _slots.Take(length).Reverse().Select(slot => slot.Code)), out eCharacterState move))
                return move;
        return eCharacterState.None;
    }

    public override string ToString() => "Input Buffer : " + string.Join(' ', _slots.Select(slot => slot.Code));
}

/// <summary>Codes of a pad with buttons.</summary>
public enum InputControl { None, Left, Right, Up, Down, LeftUp, LeftDown, RightUp, RightDown, LeftPunch, RightPunch, Turbo, Block, Special }

/// <summary>Things that wait in line. A full queue drops what comes late; one without a limit takes nothing.</summary>
public class TemplateQueue<T>
{
    readonly List<T> _waiting = [];
    int _limit;

    public int Count => _waiting.Count;
    public bool HasContents => Count > 0;
    protected IReadOnlyList<T> Waiting => _waiting;

    public void Init(int limit) => _waiting.EnsureCapacity(_limit = limit);

    public void Enqueue(T thing)
    {
        if (Count < _limit)
            _waiting.Add(thing);
    }

    /// <summary>Takes the first entry out. Only call it while there is one.</summary>
    public T Dequeue()
    {
        T first = _waiting[0];
        _waiting.RemoveAt(0);
        return first;
    }

    public void ClearQueue() => _waiting.Clear();
}

/// <summary>The main direction of a movement.</summary>
public enum swipeDir { None = -1, Right, Up, Left, Down }
