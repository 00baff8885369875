namespace Clankdown.Playtest;

/// <summary>A file of commands. The first one that fails ends it.</summary>
sealed class Script(string path)
{
    static readonly TimeSpan Noticed = TimeSpan.FromMilliseconds(50);

    public bool Run(Play play)
    {
        play.Told.WriteLine(path);
        if (!File.Exists(path))
            return Fail("  FAIL  there is no such file", play);

        int number = 0;
        foreach (string text in File.ReadLines(path))
        {
            number++;
            ScriptLine line = new(text);
            if (line.IsEmpty)
                continue;
            try
            {
                ScriptCommands.Run(play, line);
                string pause = play.LongestPause() is var longest && longest > Noticed ? $"   (a frame took {longest.TotalMilliseconds:0} ms)" : "";
                play.Told.WriteLine($"  ok    {line.Text}{pause}");
            }
            catch (Exception e)
            {
                return Fail($"  FAIL  {path}:{number}: {line.Text}\n        {(e is Failure ? e.Message : e)}", play);
            }
        }
        return play.Errors.Count == 0 || Fail("  FAIL  errors that no \"expect log\" names", play);
    }

    static bool Fail(string what, Play play)
    {
        play.Told.WriteLine(what);
        play.Told.WriteLine($"        on {play.Describe()}");
        foreach (string error in play.Errors)
            play.Told.WriteLine($"        log: {error}");
        return false;
    }
}
