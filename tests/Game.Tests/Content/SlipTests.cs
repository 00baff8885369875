/*
 * Puts one slip at a time into the shipped content and checks that the game still runs and that
 * the slip is told. The first test leaves the choice of slips to SlipCommand, which gets a range
 * of numbers and answers with lists of what went wrong. The two others build their Slip by hand
 * from a file, the line to change and the whole changed text. Both call SlipTrial.Prepare before
 * SlipTrial.Run, give Run a condition on the told lines, and then search trial.Told.
 */
using System.Text.RegularExpressions;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>Somebody mistypes one character or line, anywhere in the content, and starts the game.</summary>
public sealed partial class SlipTests
{
    const float MostListed = 0.05f;         // measured: 1 in 43, mostly numbers with a digit too many; the places drawn change with each edit of the content

    [Fact]
    public void One_slip_never_stops_the_game_and_is_told()
    {
        // The numbers run from 0 to count - 1, and each stands for one slip to try.
        int count = Amount.Of(sample: 12, full: 150);
        SlipCommand.Report report = SlipCommand.Try([.. Enumerable.Range(0, count)]);
        Assert.NoMistakes(report.Stopping);
        Assert.NoMistakes(report.Untold);
        // At least two are allowed, because a share of a small sample says little: 5 % of 12 slips
        // is 0.6, so the limit is 2, while 5 % of 150 is 7.5, so 7 pass and 8 fail.
        Assert.True(report.OnlyListed.Count <= Math.Max(2, count * MostListed), string.Join('\n', report.OnlyListed));
    }

    /// <summary>Without any of these lines there was no menu or fight, or the log named no place.</summary>
    [Theory]
    [InlineData("scenes/dojo.xml", "<include scene=\"parts/arena\"/>")]
    [InlineData("scenes/parts/arena.xml", "<InitGame/>")]
    [InlineData("scenes/GameMenu.xml", "<MainMenuContoller/>")]
    [InlineData("scenes/GameMenu.xml", "<node name=\"MenuController\">")]
    [InlineData("aliases.txt", "data/data/ = data/")]
    [InlineData("aliases.txt", "Prefabs/ = screens/parts/")]
    [InlineData("aliases.txt", "robots_ab/{robot}/animation/{list}/{clip} = clips/common")]
    public void A_fight_begins_without_a_line_and_its_file_is_named(string file, string lost)
    {
        string text = ContentFolder.Shipped.Text(file)!;
        // Last throws if no line holds the text, so an edit of the content that drops or rewords
        // it fails here and not in the trial.
        string line = text.Split('\n').Last(line => line.Contains(lost));
        SlipTrial.Prepare();
        // The newline goes with the line, so no blank line is left and the lines after it move up
        // by one.
        SlipTrial trial = SlipTrial.Run(new Slip(file, 1, line, "", text.Replace(line + "\n", "")), told => told.Contains($"content/{file}:"));
        Assert.Null(trial.Stopped);
        // The place has to open the message here, while the condition given to Run accepts it
        // anywhere in the line.
        Assert.Contains(trial.Told, told => told.StartsWith($"content/{file}:", StringComparison.Ordinal));
    }

    /// <summary>The game does without each of these, so only the check can find them.</summary>
    [Theory]
    [InlineData("arenas/garage_arena.txt", "fff0dc 2.6", "")]
    [InlineData("arenas/rooftop.txt", "move ", "")]
    [InlineData("arenas/rooftop.txt", "scene ", "")]
    [InlineData("clips/robots/duhh.txt", "frame 117", "")]
    [InlineData("clips/robots/duhh.txt", "hand L -.14 -.62 ", "hand L -.14 -2.62 ")]
    [InlineData("clips/robots/tyrant.txt", "frame 69 hit", "")]
    [InlineData("clips/robots/tyrant.txt", " cut", "")]
    [InlineData("drawings/icons.txt", "fill M14 7 ", "fill M147 ")]
    [InlineData("drawings/things.txt", " $m2", " $$m2")]
    [InlineData("effects/colours.txt", "colours lamp ", "colours lanp ")]
    [InlineData("interface.typeface", "ç =c", "ç =0")]
    [InlineData("portraits/faces.csv", ",0.", ",0")]
    [InlineData("portraits/faces.csv", "oni,0.5", "oni,0.1")]
    [InlineData("robots/duhh.txt", "at .16 -.04 0 twin", "at 1.6 -.04 0 twin")]
    [InlineData("robots/hazmat.txt", "on R Forearm", "")]
    [InlineData("robots/tyrant.txt", "bone L Foot", "")]
    [InlineData("scenes/parts/arena.xml", "<PostProcessing", "")]
    [InlineData("screens/parts/BuffCard.xml", "buff_time", "")]
    [InlineData("screens/parts/Achievement/achievement_unlock_item.xml", "\"medal-silver\" size=\"84,", "\"medal-silver\" size=\"844,")]
    [InlineData("screens/parts/ingame_menu_960x640.xml", "<QTEManager/>", "")]
    [InlineData("services/game_variables.csv", "name,value", "ame,value")]
    [InlineData("services/news.json", "\"feedId\": 2,", "\"feedId\": \"two\",")]
    [InlineData("services/page.html", "background:", "back7round:")]
    [InlineData("services/update.json", "\"1.", "\".")]
    [InlineData("services/update.json", "Country\": []", "Country\": [\"Atlantis\"]")]
    [InlineData("shaders/sun.glsl", "mat4 sceneView", "")]
    [InlineData("songs/lose.txt", "group Result", "group Reskult")]
    [InlineData("songs/lose.txt", "tempo", "")]
    [InlineData("sounds/40-crowd.txt", "attack .07 ", "attack 7 ")]
    [InlineData("sprites.txt", "supportcard_energy", "")]
    [InlineData("tables/fights.csv", ",555,1360", ",555,1036")]
    [InlineData("tables/input_tree.csv", "HP1/HP2/HP3", "")]
    [InlineData("tables/mind_choices.csv", "counter combo", "")]
    [InlineData("tables/quests.csv", ",1080,", ",10800,")]
    [InlineData("texts/German.csv", "Der Spiegel zeigt es zuerst.", "The mirror shows it first.")]
    public void What_does_harm_in_silence_is_found(string file, string before, string after)
    {
        string text = ContentFolder.Shipped.Text(file)!;
        // An empty replacement drops the whole line, not just the word that finds it: "move "
        // deletes the last line of the rooftop with a move in it. Otherwise each occurrence within
        // that line is replaced and the rest of it stays.
        string line = text.Split('\n').Last(line => line.Contains(before)), changed = after == "" ? "" : line.Replace(before, after);
        SlipTrial.Prepare();
        SlipTrial trial = SlipTrial.Run(new Slip(file, 1, line, changed, text.Replace(line + "\n", after == "" ? "" : changed + "\n")), Place().IsMatch);
        // Any file and line will do as an answer, since a slip may first be noticed in another
        // file that refers to this one.
        Assert.Contains(trial.Told, Place().IsMatch);
    }

    /// <summary>
    /// Wants a file with its ending, a line number and a colon: "rooftop.txt:12: " matches,
    /// "rooftop.txt: " without a number does not.
    /// </summary>
    [GeneratedRegex(@"\w\.\w+:\d+: ")]
    private static partial Regex Place();
}
