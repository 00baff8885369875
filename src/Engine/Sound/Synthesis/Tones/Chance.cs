namespace Clankdown.Engine.Synthesis;

/// <summary>A small random number generator: the same seed gives the same sound on every computer.</summary>
public struct Chance
{
    uint _state;

    public Chance(uint seed)
    {
        _state = seed * 2654435761u ^ 0x9E3779B9u;
        if (_state == 0)
            _state = 1;
        Next();
        Next();
    }

    public Chance(string name, int take)
        : this(Hash(name) + (uint)take * 7919u) { }

    public uint Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state;
    }

    /// <summary>A number from 0 to 1.</summary>
    public float Unit() => (Next() >> 8) * (1f / 16777216);

    /// <summary>A number from -1 to 1.</summary>
    public float Both() => (int)Next() * (1f / 2147483648);

    /// <summary>A factor around 1, at most this far away.</summary>
    public float Near(float amount) => 1 + Both() * amount;

    static uint Hash(string text)
    {
        uint hash = 2166136261;
        foreach (char c in text)
            hash = (hash ^ c) * 16777619;
        return hash;
    }
}
