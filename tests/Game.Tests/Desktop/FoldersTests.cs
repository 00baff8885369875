/*
 * Checks where the game keeps its progress and that only one game holds it at a time. Make answers
 * null when the folders are ready and a message otherwise; Hold answers null while another holder
 * exists, and disposing that holder frees the place.
 */
using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class FoldersTests
{
    [Fact]
    public void A_second_game_finds_the_progress_held_until_the_first_one_ends()
    {
        using ScratchFolder place = new();
        Folders folders = Folders.Below(place.Place);
        Assert.Null(folders.Make());
        using (IDisposable? first = folders.Hold())
        {
            Assert.NotNull(first);
            Assert.Null(folders.Hold());
        }
        using IDisposable? next = folders.Hold();
        Assert.NotNull(next);
    }

    /// <summary>On Linux players may keep their data elsewhere; a relative path means nothing there.</summary>
    [Theory]
    [InlineData("/elsewhere", "/elsewhere/clankdown")]
    [InlineData("elsewhere", ".local/share/clankdown")]
    public void Progress_lies_where_the_player_keeps_data(string place, string saves)
    {
        // Elsewhere the test passes without checking anything, as the variable belongs to Linux.
        if (!OperatingSystem.IsLinux())
            return;

        const string Variable = "XDG_DATA_HOME";
        string? before = Environment.GetEnvironmentVariable(Variable);
        Environment.SetEnvironmentVariable(Variable, place);
        string found = Folders.OfThisSystem().Saves;
        // The variable belongs to the whole process, so it is put back before the assertion, which
        // could end the method.
        Environment.SetEnvironmentVariable(Variable, before);
        Assert.EndsWith(saves, found);
    }

    [Fact]
    public void A_file_in_the_folder_s_place_is_named_with_a_way_out()
    {
        using ScratchFolder place = new();
        string file = Path.Combine(place.Place, "taken");
        // A folder cannot be made where a file of that name lies.
        File.WriteAllText(file, "");
        Assert.Contains("--data-dir", Folders.Below(file).Make());
    }
}
