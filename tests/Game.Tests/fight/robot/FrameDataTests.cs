/*
 * Loads a small styles table in place of the real one and checks what FrameData makes of its rows.
 * Load has to register the expected error and the table before Start, which reads them.
 */
namespace Clankdown.Tests;

public sealed class FrameDataTests : GameTest
{
    /// <summary>
    /// The x in the FallDown row, third line with the header, is the mistake that Load expects to
    /// be reported.
    /// </summary>
    const string Styles = """
        style,state,next,hit_frame,hit_dist,ready_frame,lock_frames,slide,push_back,reaction,reaction_adv,block_adv,block_push_back,speed
        common,LP1Reaction,Stance,0,0,9,6,0,0,None,0,0,0,
        common,FallDown,GetUpBack,0,0,x,60,0,0,None,0,0,0,
        brawler,LP1,Stance,5,1.4,9,2,0,0.1,LP1Reaction,2,8,0.06,
        brawler,LP2,Stance,5,0,9,2,0,0.1,LP2Reaction,2,8,0.06,
        brawler,SP1Reaction,GetUpBack,5,0,9,2,0,0,None,0,0,0,
        """;

    [Theory]
    [InlineData("Short", 1.4f)]
    [InlineData("Medium", 1.62f)]
    [InlineData("Long", 1.76f)]
    public void Reach_makes_blows_longer_and_nothing_else(string reach, float distance)
    {
        RobotConfig robot = Load(reach);
        // Short keeps the 1.4 of the table, Medium comes to 0.22 more and Long to 0.36 more. The 0
        // of LP2 stays 0 at any reach.
        Assert.Equal(distance, FrameData.Instance.Of(robot, eCharacterState.LP1).hitDist, 0.001f);
        Assert.Equal(0, FrameData.Instance.Of(robot, eCharacterState.LP2).hitDist);

        AnimationInfo thrown = FrameData.Instance.Of(new RobotConfig(new RobotCardInfo(eRobotCardName.kawaii)), eCharacterState.SP1Reaction);
        Assert.Equal((0, "kawaii_sp1reaction"), (thrown.hitDist, thrown.animName));
    }

    [Fact]
    public void A_state_whose_row_has_a_mistake_still_leads_back_to_the_stance()
    {
        RobotConfig robot = Load("Short");
        AnimationInfo hit = FrameData.Instance.Of(robot, eCharacterState.LP1Reaction);
        // Ready frame 9 becomes 9 / 30 = 0.3 s. The 6 lock frames come to 0.198, which is 6 times
        // 0.033 and not 6 / 30 = 0.2.
        Assert.Equal((0.3f, 0.198f, "lp1reaction"), (hit.animOverFrameTime, MathF.Round(hit.reactOverFrameTime, 4), hit.animName));
        // The row names GetUpBack as next, but one bad cell discards that too.
        Assert.Equal(eCharacterState.Stance, FrameData.Instance.Of(robot, eCharacterState.FallDown).nextState);
    }

    RobotConfig Load(string reach)
    {
        ExpectedErrors.Add("content/tables/styles.csv:3: ready_frame: \"x\" is not a whole number");
        Table("../tables/styles.csv", Styles);
        Start();
        RobotCardInfo card = new(eRobotCardName.bubbles);
        card.Info = card.Info with { Reach = Enum.Parse<RobotHitReachType>(reach) };
        return new(card);
    }
}
