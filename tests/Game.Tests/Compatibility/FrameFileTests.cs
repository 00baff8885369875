/*
 * Compares the frame data that a fighter has from the table with what the older files give for the
 * same pair of robots. Each entry becomes one line of text, so a difference shows as text.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class FrameFileTests : FightTest
{
    [Fact]
    public void The_files_of_frame_data_say_the_same_as_the_table()
    {
        Fight("bubbles", "tyrant");
        // Copied into an array now, because the list is emptied below.
        string[] table = [.. Player.animInfoList.Select(Text)];
        Assert.Contains(table, text => text.Contains($"{eCharacterState.CounterBlock}"));
        PackagedContent.Of(Shipped).StandIn();
        // Empties every entry, so one that the files fail to fill turns up as an empty text.
        Array.Clear(Player.animInfoList);
        Player.ReadFrameFiles();
        // Part of the player's list depends on the rival, whose file has to be read too.
        Player.ReadFrameFileOf(Rival.robotConfiguration);
        Assert.Equal(table, Player.animInfoList.Select(Text));

        static string Text(AnimationInfo? it) => it == null ? "" : string.Join(' ', it.animName, it.nextState, it.hitRange, it.hitFrameTime, it.hitDist, it.reactOverFrame,
            it.animOverFrameTime, it.reactOverFrameTime, it.dashBackDistance, it.opponentReactionState, it.opponentReactionStateAnimOver, it.opponentBlockReactionState,
            it.opponentBlockReactionStateAnimOver, it.oppoentCounterBlockReactionState, it.oppoentCounterBlockReactionStateAnimOver, it.pushBackDistance, it.blockReactionPushBackDistance);
    }
}
