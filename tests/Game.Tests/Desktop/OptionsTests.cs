using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class OptionsTests
{
    /// <summary>Each of these gives the player strong robots, and money for the fight.</summary>
    [Theory]
    [InlineData("--fight --data-dir mine")]
    [InlineData("--data-dir mine --fight jackhammer razor")]
    [InlineData("--data-dir mine --tier 9")]
    [InlineData("--data-dir mine --buffs DIMINISHER")]
    [InlineData("--data-dir mine --rule TimeLimit 240")]
    [InlineData("--data-dir mine --arena dojo")]
    public void A_trial_fight_leaves_the_player_s_progress_alone(string line)
    {
        Folders player = Folders.Below("mine"), trial = Read(line).Folders;
        Assert.NotEqual(player.Saves, trial.Saves);
        Assert.Equal(player with { Saves = trial.Saves }, trial);
        Assert.Equal(player, Read("--data-dir mine --windowed").Folders);
    }

    [Fact]
    public void A_fight_is_what_the_options_together_say()
    {
        TrialFight fight = Read("--tier 4 --fight jackhammer,mrsmashy razor --rule timelimit 240 --buffs diminisher,lethal_strike --arena dojo").Fight!;
        Assert.Equal((4, "jackhammer mrsmashy", "razor", "dojo"), (fight.Tier, string.Join(' ', fight.Players), string.Join(' ', fight.Opponents), fight.Arena));
        Assert.Equal(new(SpecialRule.TimeLimit, 240), Assert.Single(fight.Rules));
        Assert.Equal([eBuffs.DIMINISHER, eBuffs.LETHAL_STRIKE], fight.Buffs);
    }

    [Theory]
    [InlineData("--mute", false)]
    [InlineData("--windowed", true)]
    [InlineData("--size 960x540", true)]
    [InlineData("--picture shot.png 3", true)]
    public void Who_asks_for_a_size_or_a_picture_gets_a_window(string line, bool isWindowed) => Assert.Equal(isWindowed, Read(line).IsWindowed);

    [Theory]
    [InlineData("--mute", true, false)]
    [InlineData("--verbose", false, true)]
    public void A_switch_turns_on_what_it_names(string line, bool isMute, bool isVerbose) =>
        Assert.Equal((isMute, isVerbose), (Read(line).IsMute, Read(line).IsVerbose));

    [Fact]
    public void Help_names_the_command_that_starts_the_game_here()
    {
        Assert.True(Options.Read(["--help"], out _, out string said));
        Assert.Contains("Usage: ./play ", said);
    }

    [Fact]
    public void Each_value_reaches_what_it_is_for()
    {
        Options game = Read("--seed 7 --quality low --size 960x540 --picture shot.png 1.5");
        Assert.Equal((7, Quality.Low, (960, 540), ("shot.png", 1.5f)), (game.Seed, game.Quality, game.Size, game.Picture));
    }

    [Theory]
    [InlineData("--sise 1280x720", "Unknown option \"--sise\". See --help.")]
    [InlineData("--size 1280", "--size needs a value like this:\n  --size 1280x720")]
    [InlineData("--size 0x720", "--size needs a value")]
    [InlineData("--quality 7", "--quality needs a value")]
    [InlineData("--tier 10", "--tier needs a value")]
    [InlineData("--fight jackhamer", "Robots: ")]
    [InlineData("--fight razor,razor,razor,razor", "Robots: ")]
    [InlineData("--rule TimeLimit", "Rules: ")]
    [InlineData("--arena moon", "Arenas: ")]
    [InlineData("--picture shot.png -1", "--picture needs a value")]
    public void A_mistake_is_answered_by_what_to_write(string line, string answer)
    {
        Assert.False(Options.Read(line.Split(' '), out _, out string said));
        Assert.Contains(answer, said);
    }

    static Options Read(string line)
    {
        Assert.True(Options.Read(line.Split(' '), out Options options, out string answer), answer);
        return options;
    }
}
