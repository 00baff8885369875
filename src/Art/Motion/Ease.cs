namespace Clankdown.Art;

static class Ease
{
    /// <summary>From 0 to 1, without a jerk at either end.</summary>
    public static float Soft(float done) => done * done * (3 - 2 * done);
}
