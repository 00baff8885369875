namespace Clankdown.Tools;

/// <summary>Finds frames that a clip has lost: what they hold counts for the one before, where each bone, hand and camera has its line already.</summary>
static class LostFrameCheck
{
    /// <summary>Several of these may come at once.</summary>
    static readonly string[] Repeatable = ["effect", "strike", "trail"];

    public static IEnumerable<string> Find()
    {
        HashSet<string> frame = [];
        foreach (TextLine line in Check.Lines("clips"))
            if (line.Words[0] is "frame" or "clip" or "pose")
                frame.Clear();
            else if (!Repeatable.Contains(line.Words[0]) && string.Join(' ', line.Words.TakeWhile(word => !Numeral.TryRead(word, out _))) is var what && !frame.Add(what))
                yield return $"{line.Where}: this frame has its \"{what}\" already: is the line missing that begins the next one?";
    }
}
