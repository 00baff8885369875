namespace Clankdown.Tests;

public sealed class BrawlTests
{
    const int LongestFight = 60 * 60 * 10;
    const float Edge = 5.5f;

    [Fact]
    public void Whatever_two_teams_do_the_fight_goes_on_and_ends() =>
        Parallel.For(0, Amount.Of(sample: 8, full: 400), new() { MaxDegreeOfParallelism = 3 }, seed =>
        {
            using Brawl brawl = new(seed);
            brawl.Play(LongestFight);
        });

    [Fact]
    public void One_seed_gives_one_fight()
    {
        string first = Filmed(3);
        Assert.Equal(first, Filmed(3));
        Assert.NotEqual(first, Filmed(4));
    }

    /// <summary>Finds rules that hide in the display.</summary>
    [Fact]
    public void A_fight_takes_the_same_way_when_nobody_shows_it() => Parallel.For(0, 6, new() { MaxDegreeOfParallelism = 2 }, seed =>
        Assert.Equal(Filmed(seed), Filmed(seed, isWatched: false)));

    [Fact]
    public void Steps_without_a_new_move_leave_no_garbage()
    {
        using Brawl brawl = new(1, isWhole: false);
        Assert.Equal(0, brawl.Garbage());
    }

    static string Filmed(int seed, bool isWatched = true)
    {
        using Brawl brawl = new(seed, isWatched);
        return brawl.Play(LongestFight);
    }

    /// <summary>Two random teams that do whatever comes to their minds.</summary>
    sealed class Brawl : FightTest
    {
        static readonly eCharacterState[] Moves =
        [
            eCharacterState.LP1, eCharacterState.LP2, eCharacterState.LP3, eCharacterState.HP1, eCharacterState.HP2, eCharacterState.HP3,
            eCharacterState.UpperBlock, eCharacterState.CounterBlock, eCharacterState.Stance, eCharacterState.DashForward,
        ];

        /// <summary>In six fights, the first robot has each buff once.</summary>
        public Brawl(int seed, bool isWatched = true, bool isWhole = true) : base(seed)
        {
            (IsWatched, IsWhole) = (isWatched, isWhole);
            Fights.Chosen!.Buffs = [.. Enumerable.Range(seed, 3).Select(number => (eBuffs)(number % (int)eBuffs.FREE_BUFF))];
        }

        Random Random => App.Random;

        public string Play(int steps)
        {
            Fight(RandomTeam(), RandomTeam());
            Teams.m_autoAlignManager.m_alignTimer = 2;
            for (; Teams.State is GameState.Fight_With_AI or GameState.GetIn_GetOut; steps--)
            {
                Assert.True(steps > 0, Film);
                PlayersTurn();
                if (Rival.bIsReadyToAct && Random.Next(10) == 0 && Teams.State == GameState.Fight_With_AI && Rival.state != eCharacterState.Win)
                    RivalsTurn();
                Run(1);
                Check(Player);
                Check(Rival);
            }
            return Film;
        }

        public long Garbage()
        {
            Fight();
            Run(60 * 3);        // the stance has been round once
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 60; i++)
                App.Step();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void PlayersTurn()
        {
            Hands = Random.Next(100) == 0 ? new Hands(default, Left: false, Random.Next(3) == 0) : Hands;
            if (Random.Next(12) == 0)
                Tap();
            if (Random.Next(40) == 0)
                Swipe();
            if (Random.Next(20) == 0 && Teams.QuickTime.CurrentCode is var code and not SwipeDirection.None)
                Teams.Input.AddInputToBuffer(code);
            if (Random.Next(60) == 0)
                Player.Special.Try(StateGroups.Specials[Random.Next(1 + (int)Player.specialMeter.sp_level / 101)]);
            if (Random.Next(200) == 0)
                Teams.Buffs.Use();
            if (Random.Next(1200) == 0 && Player.state == eCharacterState.Stance
                && Rival.state == eCharacterState.Stance && Teams.State == GameState.Fight_With_AI)
                Teams.SwapRobot(RobotType.PLAYER, Teams.GetNextPlayerIndex(), eCharacterState.GetOut);
        }

        void RivalsTurn()
        {
            if (Random.Next(8) == 0 && Rival.specialMeter.IsInSpecial && !Teams.QuickTime.IsActive)
                Rival.Special.Try(StateGroups.Specials[Random.Next((int)Rival.specialMeter.sp_level / 100)]);
            else
                Rival.SetState(Moves[Random.Next(Moves.Length)], 0.05f);
        }

        void Check(AnimationController robot)
        {
            RobotHealthSystem health = robot.m_objHealthSystem;
            SpecialPowerMeter meter = robot.specialMeter;
            bool isFine = health.CurrentHealth >= 0 && health.CurrentHealth <= health.MaxHealth
                && meter.SpecialPowerPoints >= 0 && meter.SpecialPowerPoints <= meter.max_spp
                && Math.Abs(robot.Node.World.X) < Edge && Math.Abs(robot.Node.World.Z) < Edge;
            Assert.True(isFine, $"{robot.Node.Name} at {robot.Node.World}\n{Film}");
        }

        string RandomTeam() => string.Join(' ', Enumerable.Range(0, Random.Next(1, 4)).Select(_ => (eRobotCardName)Random.Next(48)));
    }
}
