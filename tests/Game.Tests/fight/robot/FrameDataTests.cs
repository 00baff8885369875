namespace Clankdown.Tests;

public sealed class FrameDataTests : GameTest
{
    const string Common = """
        # state,next,range,hit,distance,ready,lock,slide,capsule
        LP1Reaction,Stance,0,0,0,12,6,0,False
        #EOF
        LP1Reaction,Stance,0,0,0,9,6,0,False
        FallDown,GetUpBack,0,0,0,x,60,0,False
        Stance,None,0,0,0,0,0,0,False
        """;

    [Theory]
    [InlineData("Short", 1.2f, 1.4f)]
    [InlineData("Medium", 1.42f, 1.62f)]
    [InlineData("Long", 1.56f, 1.76f)]
    public void Reach_makes_blows_longer_but_not_the_reactions_to_specials(string reach, float range, float distance)
    {
        AnimationController robot = Load(reach);
        AnimationInfo blow = robot.animInfoList[(int)eCharacterState.LP1]!, far = robot.animInfoList[(int)eCharacterState.LP2]!;
        Assert.Equal(range, blow.hitRange, 0.001f);
        Assert.Equal(distance, blow.hitDist, 0.001f);
        Assert.Equal((0, blow.hitDist), (far.hitRange, far.hitDist));

        robot.PrepareFor(new RobotConfig(new RobotCardInfo("kawaii", loadDataFromFile: true), eGameAnimationCategoryMode.NONE));
        AnimationInfo thrown = robot.animInfoList[(int)eCharacterState.SP1Reaction]!;
        Assert.Equal((1.4f, "kawaii_sp1reaction", 0f), (thrown.hitDist, thrown.animName, thrown.blockReactionPushBackDistance));
    }

    [Fact]
    public void Later_lines_win_and_a_mistake_names_its_line()
    {
        AnimationController robot = Load("Short");
        AnimationInfo hit = robot.animInfoList[(int)eCharacterState.LP1Reaction]!;
        Assert.Equal((0.3f, 0.198f, "lp1reaction"), (hit.animOverFrameTime, MathF.Round(hit.reactOverFrameTime, 4), hit.animName));
        Assert.Equal(eCharacterState.Stance, robot.animInfoList[(int)eCharacterState.FallDown]!.nextState);       // a wrong line still leads back
    }

    AnimationController Load(string reach)
    {
        ExpectedErrors.Add("anim_frame/framedata.txt:5: ready frame: \"x\" is not a whole number");
        Table("anim_frame/framedata.txt", Common);
        foreach (string robot in (string[])["bubbles", "kawaii"])
            Table($"anim_frame/unique_framedata_{robot}.txt", string.Concat(new[] { "lp1,Stance,1.2", "LP2,Stance,0", "sp1reaction,GetUpBack,1.2" }
                .Select(row => $"{robot}_{row},5,1.4,9,2,0,False,0.1,LP1Reaction,2,UpperBlockReaction,8,CounterBlock,0,0.06\n")));
        Start();
        Node node = new("Player_bubbles");
        AnimationController controller = node.Add<AnimationController>();
        controller.robotConfiguration = new RobotConfig(new RobotCardInfo("bubbles", loadDataFromFile: true), eGameAnimationCategoryMode.NONE);
        controller.robotConfiguration.UniqueAnimNames = new() { [eCharacterState.LP1] = "bubbles_lp1", [eCharacterState.LP2] = "bubbles_lp2" };
        controller.Card.HitReach = Enum.Parse<RobotHitReachType>(reach);
        controller.AnimationInfoLoader();
        return controller;
    }
}
