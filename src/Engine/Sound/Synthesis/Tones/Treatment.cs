namespace Clankdown.Engine.Synthesis;

/// <summary>What happens to a sound once all its layers are mixed; 0 leaves a step out.</summary>
struct Treatment
{
    public float Drive, LowCut, HighCut;
    public (float Size, float Seconds, float Gain) Room;

    public readonly float[] Apply(float[] sound)
    {
        if (Drive > 0)
            foreach (ref float x in sound.AsSpan())
                x = Dsp.Soft(x * Drive) / MathF.Sqrt(Drive);
        if (Room.Gain > 0)
            sound = Synthesis.Room.Around(sound, Room.Size, Room.Seconds, Room.Gain);
        if (LowCut > 0)
            Shaper.LowCut(sound, LowCut);
        if (HighCut > 0)
            Shaper.HighCut(sound, HighCut);
        return sound;
    }
}
