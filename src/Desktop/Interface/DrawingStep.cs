using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>A line of a drawing or skin, in words: what to do, and with what.</summary>
sealed record DrawingStep(string Where, string[] Words)
{
    /// <summary>All lines of a file that say something; "//" begins a remark.</summary>
    public static IEnumerable<DrawingStep> Read(string path) => Content.File(path) is not { } file ? []
        : TextLine.Read(Content.Folder, file, remark: "//").Select(line => new DrawingStep(line.Where, line.Words));

    /// <summary>Reads it; a mistake is told, and the rest goes on without it.</summary>
    public void Take(Action<string[]> read)
    {
        try
        {
            Do(read);
        }
        catch (RecipeError mistake)
        {
            Log.Error(mistake.Message);
        }
    }

    /// <summary>Does the step; a mistake in it is reported with its line.</summary>
    public void Do(Action<string[]> work)
    {
        try
        {
            work(Words);
        }
        catch (IndexOutOfRangeException)
        {
            throw new RecipeError(Where, $"\"{string.Join(' ', Words)}\" needs more words");
        }
        catch (Exception e) when (e is FormatException and not RecipeError or KeyNotFoundException)
        {
            throw new RecipeError(Where, e.Message);
        }
    }
}
