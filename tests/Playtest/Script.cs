namespace Clankdown.Playtest;

/// <summary>Runs a file of commands, until one fails.</summary>
sealed class Script(string path)
{
    static readonly TimeSpan Noticed = TimeSpan.FromMilliseconds(50);

    public bool Run(Play play)
    {
        play.Told.WriteLine(path);
        if (!File.Exists(path))
            return Fail("  FAIL  this file does not exist", play);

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
                TimeSpan longest = play.LongestPause();
                play.Told.WriteLine($"  ok    {line.Text}{(longest > Noticed ? $"   (a frame took {longest.TotalMilliseconds:0} ms)" : "")}");
            }
            catch (Exception e)
            {
                return Fail($"  FAIL  {path}:{number}: {line.Text}\n        {(e is Failure ? e.Message : e)}", play);
            }
        }
        return play.Errors.Count == 0 || Fail("  FAIL  the log has errors that no \"expect log\" names", play);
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
