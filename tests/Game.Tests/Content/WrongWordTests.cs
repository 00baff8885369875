/*
 * Gives the content tool's commands one wrong word each and compares the single mistake that
 * Commands.Mistakes returns. Only its beginning is compared, so lists of what there is may grow
 * with the content.
 */
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>Whoever mistypes a word for the content tool is told so at once.</summary>
public sealed class WrongWordTests
{
    /// <summary>
    /// The cases go step by step through what a word must have: "hp1" lacks its time, "hp1@1s" has
    /// one that is no number, and "!wave@1" is well formed but names nothing known.
    /// </summary>
    [Theory]
    [InlineData("there is no 'nowhere', only garage_arena, ", "sparring", "a.png", "--arena", "nowhere")]
    [InlineData("there is no 'nobody', only ", "sparring", "a.png", "--robots", "nobody,kawaii")]
    [InlineData("--robots needs L+L+L,R+R+R", "sparring", "a.png", "--robots", "kawaii")]
    [InlineData("'hp1' should be MOVE@SECONDS", "sparring", "a.png", "hp1")]
    [InlineData("there is no 'wave', only ", "sparring", "a.png", "!wave@1")]
    [InlineData("\"1s\" is not a number", "sparring", "a.png", "hp1@1s")]
    [InlineData("--size needs WIDTHxHEIGHT", "sparring", "a.png", "--size", "1280")]
    [InlineData("there is no 'best', only Low, Medium, High", "sparring", "a.png", "--quality", "best")]
    [InlineData("there is no 'Gaelic', only English, ", "check-menu", "--lang", "Gaelic")]
    [InlineData("there is no '99', only 1, 2, ", "odds", "--tier", "99")]
    [InlineData("'nobody' is neither a player nor the keys of a button masher, such as JJJ1 ", "odds", "--players", "nobody")]
    public void A_wrong_word_ends_the_command(string mistake, string command, params string[] words) =>
        Assert.StartsWith(mistake, Assert.Single(Commands.Mistakes(command, words)), StringComparison.Ordinal);
}
