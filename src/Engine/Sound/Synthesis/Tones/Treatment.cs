namespace Clankdown.Engine.Synthesis;

/// <summary>Effects on a sound once all its layers are mixed; 0 leaves one out.</summary>
struct Treatment
{
    public float Drive, LowCut, HighCut;
    public (float Size, float Seconds, float Gain) Room;

    public readonly void Apply(MixBuffer sound)
    {
        if (Drive > 0)
            foreach (ref float x in sound.Samples)
                x = Dsp.Soft(x * Drive) / MathF.Sqrt(Drive);
        if (Room.Gain > 0)
            Synthesis.Reverb.Surround(sound, Room.Size, Room.Seconds, Room.Gain);
        if (LowCut > 0)
            Shaper.LowCut(sound.Samples, LowCut);
        if (HighCut > 0)
            Shaper.HighCut(sound.Samples, HighCut);
    }
}
