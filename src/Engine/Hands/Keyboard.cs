namespace Clankdown.Engine;

/// <summary>Which keys are held down now, and which were in the step before.</summary>
sealed class Keyboard
{
    const int Usual = 10;       // keys at once

    HashSet<Key> _held = new(Usual), _before = new(Usual);

    public bool PressedAny
    {
        get
        {
            foreach (Key key in _held)
                if (!_before.Contains(key))
                    return true;
            return false;
        }
    }

    public bool Held(Key key) => _held.Contains(key);

    public bool Pressed(Key key) => _held.Contains(key) && !_before.Contains(key);

    public bool Released(Key key) => !_held.Contains(key) && _before.Contains(key);

    /// <summary>Marks a key as handled, so that nothing else reacts when it goes up.</summary>
    public void Forget(Key key) => _before.Remove(key);

    public void Take(in Hands hands)
    {
        (_held, _before) = (_before, _held);
        _held.Clear();
        for (int i = 0; i < hands.Keys?.Count; i++)
            _held.Add(hands.Keys[i]);
        for (int i = 0; i < hands.Struck?.Count; i++)
            _before.Remove(hands.Struck[i]);
    }
}
