namespace Clankdown.Art;

/// <summary>
/// The steps of a foot that stands still in the clip, when the hips go farther than the clip says: quick ones, so that the foot is on the floor
/// whenever the hips pause. Made once for each direction of a lunge; 0 is where the hips start, 1 where they arrive.
/// </summary>
public sealed class FollowingSteps
{
    const float There = 0.9f, Near = 0.3f, Still = 0.05f;  // shares of the distance
    /// <param name="From">Its first frame.</param>
    /// <param name="Until">Its last frame.</param>
    /// <param name="Start">Where the foot is then, as a share of the distance.</param>
    /// <param name="Goal">Where it arrives.</param>
    readonly record struct Step(float From, float Until, float Start, float Goal);

    readonly List<Step> _steps = [];

    /// <param name="hips">How far the hips are at a frame.</param>
    public FollowingSteps(int from, int until, Func<int, float> hips)
    {
        float goal = 1;
        int end = until;
        while (goal > 0)        // the last step first
        {
            while (end > from + 1 && hips(end - 1) > goal * There)
                end--;
            int start = end - 1;
            while (start > from && end - start < FootSteps.Longest && hips(start) > Still)
                start--;
            bool isFirst = start <= from || hips(start) < Near || hips(start) >= goal;
            float reached = isFirst ? 0 : hips(start);
            _steps.Insert(0, new(start, end, reached, goal));
            goal = reached;
            end = start;
        }
    }

    /// <summary>How far the foot is, as a share of the distance, and how high above the floor, in legs.</summary>
    /// <param name="length">The whole distance in legs.</param>
    public (float Way, float Lift) At(float frame, float hips, float length)
    {
        float way = 0;
        foreach (var (from, until, start, goal) in _steps)
        {
            if (frame >= until)
            {
                way = goal;
                continue;
            }
            float t = (frame - from) / (until - from);
            if (t <= 0)
                break;
            float middle = 4 * t * (1 - t);
            float bySelf = t * t * t * (10 - 15 * t + 6 * t * t), withHips = Math.Clamp((hips - start) / (goal - start), 0, 1);
            float done = bySelf + (withHips - bySelf) * middle;
            return (start + (goal - start) * done, FootSteps.LeapHeight(length * (goal - start)) * middle);
        }
        return (way, 0);
    }
}
