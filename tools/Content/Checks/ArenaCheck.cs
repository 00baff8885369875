namespace Clankdown.Tools;

/// <summary>Finds lines that an arena has lost although each of the others can be read: parts would go on moving, stand in another layer, or belong to another light.</summary>
static class ArenaCheck
{
    const string Behind = "behind", Always = "always";

    static readonly string[] Lights =
        ["clouds", "exposure", "haze", "key", "lamps", "lightning", "mirrored", "rays", "rims", "scene", "sky", "stars", "sun", "things", "weather", "wet"];

    /// <summary>The first light of an arena has these; the others begin as it does.</summary>
    static readonly string[] Needed = ["exposure", "haze", "key", "mirrored", "rims", "scene", "sky"];

    /// <summary>Each light has its own, unless it is the first one again: that of the first one would not fit.</summary>
    static readonly string[] Own = ["haze", "key", "rims", "scene", "sky", "sun"];

    public static IEnumerable<Check> Each => ContentFolder.Shipped.List("arenas").Select(name => new Check(_ => Find(name + ".txt")));

    static IEnumerable<string> Find(string file)
    {
        string moving = "", layer = Behind, when = Always;
        HashSet<string> lights = [];
        List<(int Row, HashSet<string> Has)> hours = [];
        int first = 0, begun = 0;           // the row of the first light, and how many there are so far
        foreach (var (row, line) in (ContentFolder.Shipped.Text(file) ?? "").Split('\n').Index())
        {
            string[] words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            string verb = words.FirstOrDefault("");
            string? lost = line.Trim() == "" && moving != "" ? $"\"still\" is missing: what follows would move with '{moving}'"
                : verb == "still" && moving == "" ? "nothing moves here: is a \"move\" missing?"
                : verb == Behind && layer == Behind ? "this layer has begun already: is a \"front\" or \"flanks\" missing?"
                : verb is "front" or "flanks" && layer != Behind ? $"\"{Behind}\" is missing after \"{layer}\""
                : when == Always && Lights.Contains(verb) && !lights.Add(verb) ? $"this light has its \"{verb}\" already: is the line missing that begins the next one?"
                : null;
            if (lost != null)
                yield return $"content/{file}:{row + 1}: {lost}";

            if (line.Trim() == "")
                moving = "";
            switch (verb)
            {
                case "still":
                    moving = "";
                    break;
                case "move" or "on" when words.Length > 1:
                    moving = words[1];
                    break;
                case "front" or "flanks" or Behind:
                    layer = verb;
                    break;
                case "when" when words.Length > 1:
                    when = words[1];
                    break;
                case "hour" or "ladders" or "ladder" or "foreman" or "dawn":
                    if (++begun == 1)
                        first = row + 1;
                    else if (begun == 2)
                        foreach (string missing in Needed.Except(lights))
                            yield return $"content/{file}:{first}: this light has no \"{missing}\"";
                    lights = [];
                    hours.Add((row + 1, lights));
                    break;
            }
        }
        hours.RemoveAll(hour => !hour.Has.Overlaps(Own));
        foreach (string own in Own)
            if (hours.Where(hour => !hour.Has.Contains(own)).ToArray() is [var (place, _)])
                yield return $"content/{file}:{place}: this light has no \"{own}\", and all others have one";
    }
}
