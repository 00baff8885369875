using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>A special is the same scene, whichever side plays it.</summary>
public sealed class BothSidesTests : ArenaTest
{
    const int Pictures = 60, Greetings = 180;

    [Theory]
    [InlineData("razor")]
    [InlineData("dreadbot")]
    public void A_special_comes_as_near_from_the_right_as_from_the_left(string robot)
    {
        SceneParts scene = new();
        Troupe troupe = new(Cast.Folder, new LruCache<Robot>(2, Cast.Robot, _ => { }), new FightEffects(Cast.Effects));
        float[] left = Film(() => Player), right = Film(() => Rival);
        float most = left.Zip(right, (one, other) => MathF.Abs(one - other)).Max();
        Assert.True(most < 0.1f, $"{most:0.00} m\n{string.Join(' ', left.Select(apart => $"{apart:0.00}"))}\n{string.Join(' ', right.Select(apart => $"{apart:0.00}"))}");

        float[] Film(Func<AnimationController> side)
        {
            Fight(new TrialFight { Players = [robot], Opponents = [robot] });
            Show(Greetings);            // nobody fights before both are on guard
            AnimationController attacker = side();
            attacker.specialMeter.SetMaxSpp(eSpecialPowerType.SP_1);
            attacker.specialMeter.FillToMax();
            Show(30);
            attacker.Special.Try(eCharacterState.SP1);
            return [.. Enumerable.Range(0, Pictures).Select(_ => Show(1))];
        }

        float Show(int pictures)
        {
            for (int i = 0; i < pictures; i++)
            {
                Run(1);
                scene.Read(App.Current.Top);
                do
                    troupe.Follow(scene, 1 / 60f);
                while (!troupe.IsComplete);
            }
            return Vector3.Distance(troupe.Fighters[0].Joint(Rig.Pelvis), troupe.Fighters[1].Joint(Rig.Pelvis));
        }
    }
}
