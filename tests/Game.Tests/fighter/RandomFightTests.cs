namespace Clankdown.Tests;

public class RandomFightTests
{
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8)]
    public void Film_it(int seed)
    {
        using Brawl brawl = new(seed);
        brawl.Play(seed);
    }

    sealed class Brawl(int seed) : FightTest(seed)
    {
        static readonly eCharacterState[] Moves =
        [
            eCharacterState.LP1, eCharacterState.LP2, eCharacterState.LP3, eCharacterState.HP1, eCharacterState.HP2, eCharacterState.HP3,
            eCharacterState.UpperBlock, eCharacterState.CounterBlock, eCharacterState.Stance, eCharacterState.DashForward,
        ];

        public void Play(int seed)
        {
            ExpectedErrors.Add("support_card");
            Fight("bubbles kawaii hazmat", "ronin razor khan");
            int i = 0;
            for (; i < 60 * 400 && GameStateMachine.State is GameState.Fight_With_AI or GameState.GetIn_GetOut; i++)
            {
                Random random = App.Random;
                if (random.Next(12) == 0)
                    Tap();
                if (random.Next(40) == 0)
                    Swipe();
                if (Rival.bIsReadyToAct && random.Next(10) == 0 && GameStateMachine.State == GameState.Fight_With_AI && Rival.state != eCharacterState.Win)
                {
                    if (random.Next(10) == 0 && Rival.specialMeter!.IsInSpecial)
                        Rival.PerformSpecialMove(eCharacterState.SP1 + 2 * random.Next((int)Rival.specialMeter!.sp_level / 100));
                    else
                        Rival.SetState(Moves[random.Next(Moves.Length)], 0.05f);
                }
                if (random.Next(30) == 0 && Player.specialMeter!.IsInSpecial)
                    Player.specialMeter!.PerformSpecialMove(random.Next((int)Player.specialMeter!.sp_level / 100));
                Run(1);
            }
            File.WriteAllText($"/tmp/fighter/random{seed}.txt", Film + $"{GameStateMachine.State} {i / 60} s\n" + string.Join("\n", Host.Errors));
        }
    }
}
