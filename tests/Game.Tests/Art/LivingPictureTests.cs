using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

/// <summary>The robots as they are drawn: they follow the rules.</summary>
public sealed class LivingPictureTests : FightTest
{
    readonly SceneParts _scene = new();
    readonly Troupe _troupe;

    public LivingPictureTests()
    {
        ContentFolder content = Engine.Content.Folder;
        Shelf<Robot> robots = new(8, name => RobotReader.Load(content, name, Path.Combine(Host.Folder, "robots")), _ => { });
        _troupe = new Troupe(content, robots, new FightEffects(EffectBook.Of(content)));
    }

    [Theory]
    [InlineData("bubbles", "kawaii")]
    [InlineData("hanzo", "tyrant")]
    public void A_blow_is_seen_to_land_when_the_rules_say_so(string player, string rival)
    {
        Fight(player, rival);
        Show();
        Tap();
        Until(() => Rival.state == eCharacterState.LP1Reaction);
        Fighter attacker = _troupe.Fighters[0], victim = _troupe.Fighters[1];
        Assert.Equal("lp1", attacker.Movement.Name);
        Assert.True(attacker.Miss < 0.1f, $"{attacker.Miss:0.00} m beside its mark");
        Assert.EndsWith("reaction", victim.Movement.Name, StringComparison.Ordinal);
        Assert.Equal(Vector3.Distance(Player.Node.World, Rival.Node.World), Vector3.Distance(attacker.Post.Place, victim.Post.Place), 0.5f);
    }

    protected override void Watch()
    {
        _scene.Read(App.Top);
        _troupe.Follow(_scene, 1 / 60f);
    }

    void Show()
    {
        do
        {
            Thread.Sleep(10);
            Watch();
        }
        while (!_troupe.IsComplete);
    }
}
