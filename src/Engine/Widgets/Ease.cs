namespace Clankdown.Engine;

/// <summary>Easing functions for tweens, from 0 to 1: ease in, ease out, bounce …</summary>
public static class Ease
{
    public static float In(float t) => t * t * t;

    public static float Out(float t) => 1 - MathF.Pow(1 - t, 3);

    public static float InOut(float t) => t * t * (3 - 2 * t);

    /// <summary>Overshoots a little, then returns.</summary>
    public static float Back(float t) => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2);

    /// <summary>Drops and bounces twice.</summary>
    public static float Bounce(float t) => t switch
    {
        < 0.36f => 7.56f * t * t,
        < 0.73f => 7.56f * (t - 0.545f) * (t - 0.545f) + 0.75f,
        _ => 7.56f * (t - 0.864f) * (t - 0.864f) + 0.94f,
    };

    /// <summary>Appears, stays, and returns to where it came from.</summary>
    public static float Visit(float t) => t < 0.5f ? Out(MathF.Min(1, t * 8)) : Out(MathF.Min(1, (1 - t) * 8));

    /// <summary>Appears at once, and stays for the rest of the time.</summary>
    public static float Stay(float t) => Out(MathF.Min(1, t * 6));

    /// <summary>Finishes in the first half of the time. Together with <see cref="Late"/>, one face of a card folds before the other unfolds.</summary>
    public static float Early(float t) => MathF.Min(1, t * 2);

    public static float Late(float t) => MathF.Max(0, t * 2 - 1);

    public static Func<float, float>? Named(string name) => name switch
    {
        "Linear" => null,
        "In" => In,
        "Out" => Out,
        "InOut" => InOut,
        "Back" => Back,
        "Bounce" => Bounce,
        "Visit" => Visit,
        "Stay" => Stay,
        "Early" => Early,
        "Late" => Late,
        _ => throw new FormatException($"\"{name}\" is none of Linear, In, Out, InOut, Back, Bounce, Visit, Stay, Early, Late"),
    };
}
