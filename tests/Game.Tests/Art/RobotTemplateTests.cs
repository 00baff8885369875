/*
 * Loads the shipped robots through the engine's content and checks what the rules rely on: node
 * names, clip names and lengths, and the height of the hips during a clip. The constructor
 * registers the art content first, because the tests ask for parts and clips by path. The first
 * two tests walk the whole roster, while the last plays single clips on one robot.
 */
using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>Robots as the rules use them: nodes, clips and their times.</summary>
public sealed class RobotTemplateTests : EngineTest
{
    public RobotTemplateTests() => ArtContent.Register();

    static IEnumerable<Roster.Entry> Robots => Roster.Of(ContentFolder.Shipped).All;

    [Fact]
    public void Every_robot_has_its_bones_and_lights()
    {
        string[] bones =
        [
            "Neck", "L Clavicle", "R Clavicle", "L Thigh", "R Thigh", "Spine1", "L Hand", "R Hand", "L Foot", "R Foot",
            "Head", "Spine2", "L Calf", "L Toe0", "R Calf", "R Toe0",
        ];
        Assert.Equal(48, Robots.Count());
        foreach (Roster.Entry robot in Robots)
        {
            Node made = Engine.Content.MakePart($"robots_ab/{robot.Id}/fbx/prefab/{robot.Id}");
            Assert.Equal("Robot", made.Children[0].Name);
            // Bones are searched by their full node name, so "Neck" is looked up as "Robot Neck".
            Assert.All(bones, bone => Assert.NotNull(made.Search("Robot " + bone)));
            Assert.NotNull(made.Search("effect_light"));
        }
    }

    [Fact]
    public void Clips_last_as_long_as_the_frame_data_says()
    {
        StyleTable table = StyleTable.Of(ContentFolder.Shipped);
        foreach (Roster.Entry robot in Robots)
            foreach (string move in table.Needed(robot.Style))
            {
                // Both ends of the name count: "fallbackreaction" ends in "reaction" but does not
                // start with "sp", so it is no special reaction.
                bool reaction = move.StartsWith("sp", StringComparison.Ordinal) && move.EndsWith("reaction", StringComparison.Ordinal);
                // A move listed under the common style has one clip for all robots, without a
                // robot id in its path or name; any other move is loaded from the robot's own
                // folder.
                bool shared = table[StyleTable.Common, move] != null;
                string path = shared ? $"robots/animation/basic/robot@{move}"
                    : $"robots_ab/{robot.Id}/animation/{(reaction ? "uniquereaction" : "unique")}/robot@{robot.Id}_{move}";
                Clip clip = Engine.Content.Load<Clip>(path)!;
                Assert.Equal(shared ? move : $"{robot.Id}_{move}", clip.Name);
                // The length is asked for under the robot's own style even when the clip is
                // shared, so that lookup must answer there too. A table length of 60 means a clip
                // length of 2.
                Assert.Equal(table[robot.Style, move]!.Length / 30, clip.Length, 1e-4f);
            }
    }

    [Theory]
    [InlineData("stance", 0.1f, 0.8f, 1.1f)]
    [InlineData("fallbackreaction", 1.3f, 0.15f, 0.3f)]     // lies on the floor
    [InlineData("getupback", 1.1f, 0.8f, 1.1f)]             // stands again
    public void The_hips_are_as_high_as_the_clip_says(string move, float at, float low, float high)
    {
        Node robot = Engine.Content.MakePart("robots_ab/hazmat/fbx/prefab/hazmat");
        ClipPlayer player = robot.Own<ClipPlayer>();
        player.Add(Engine.Content.Load<Clip>(move == "stance"
            ? "robots_ab/hazmat/animation/unique/robot@hazmat_stance" : "robots/animation/basic/robot@" + move)!);
        player.Play(player.Clips.Single().Name);
        // Time becomes steps at 60 a second: 1.3 runs 78 steps before the hips are measured.
        Run((int)(at * 60));
        Assert.InRange(robot.Children[0].World.Y, low, high);
    }
}
