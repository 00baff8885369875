using System.Numerics;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility;

/// <summary>Older operations on a robot in the ring.</summary>
public static class RobotOperations
{
    const float BufferSeconds = 0.5f;
    const float Apart = 1.5f;

    extension(AnimationController robot)
    {
        public bool m_isPointEffectOn => robot.Node.Own<Lamps>().Seconds > 0;

        public SwipeInputBuffer GetSwipeInputBuffer()
        {
            robot.SetSwipeReferences();
            return SwipeInputBuffer.Instance;
        }

        /// <summary>The third special, at once and for free.</summary>
        public void PerformRipOffOnQTESuccess()
        {
            GameStateMachine.SetState(GameState.Fight_With_AI);
            robot.SpecialScene.Stage(SP3);
            InGameController.InScene?.HideScreen(InGameScreenNames.HUDSCREEN);
        }

        public void MissedSpecialMove(eCharacterState special) => robot.FailSpecial(special, isGuarded: false);

        /// <summary>A state to be entered as soon as the rival reels.</summary>
        public eCharacterState BufferedState { set => App.State<Buffer>().States[robot] = (value, Clock.Game.Now); }

        public void ProcessBufferState()
        {
            if (App.State<Buffer>().States.TryGetValue(robot, out var next) && Clock.Game.Since(next.At) <= BufferSeconds
                && robot.bIsReadyToAct && robot.opponentAnimController.state.IsHitReaction())
                robot.SetState(next.State, AnimationController.Blend);
        }

        /// <summary>The usual reaction to an attack.</summary>
        public eCharacterState GetReactionState(eCharacterState attack) =>
            attack.IsBlow() ? attack - (LP1 - LP1Reaction)
            : attack.IsSpecial() ? attack.SpecialReaction()
            : None;

        public void BlockedSpecialMove(eCharacterState special) => robot.FailSpecial(special, isGuarded: true);

        /// <summary>The special came too late or met a guard; there is none against the third one.</summary>
        void FailSpecial(eCharacterState special, bool isGuarded)
        {
            if (isGuarded && special.IsSpecial())
                robot.opponentAnimController.SetState(special == SP3 ? SP3Reaction : UpperBlockReaction, AnimationController.Blend);
            robot.SetState(special switch
            {
                SP1 => SP1Fail,
                SP2 => SP2Fail,
                SP3 when isGuarded => SP3,
                _ => None,
            }, AnimationController.Blend);
        }

        public bool CheckForSkipIntro()
        {
            robot.SetState(eCharacterState.Stance, AnimationController.Blend);
            return true;
        }

        /// <summary>Steps up to where a special wants its rival.</summary>
        public void SnapMe(eCharacterState special)
        {
            if (!special.IsSpecial())
                return;

            robot.Marks.FaceRival();
            Vector3 way = robot.Node.Forward * (robot.BlowGiven.Distance - SpecialScene.Nearness * (robot.animInfoList[(int)special]?.hitDist ?? 0));
            if (!Space.Stops(robot.Node, way, robot.Footwork.UsualRadius, Footwork.RingLayer))
                robot.Node.World += way;
        }

        public bool InDistance(out Vector3 way) => robot.InDistanceForAutoAlign(out way, Apart);

        /// <summary>Keeps the player's robot off its rival.</summary>
        public void EnsureMPDistance(Vector3 position)
        {
            if (robot.IsPlayers && robot.opponent != null && Vector3.Distance(position, robot.opponent.World) < Apart)
                robot.Node.World = robot.opponent.World - robot.Node.Forward * Apart;
        }
    }

    extension(AutoAlignManager it)
    {
        public void ResetAutoAlignStatus()
        {
            it.m_shouldAlighPlayer = it.m_isAligningPlayer = false;
            if (it.m_playerAnimaton is { state: not UpperBlock } player)
                player.SetState(Stance, AnimationController.Blend);
            SwipeInputBuffer.Instance.ClearInputBuffer();
        }
    }

    extension(RobotConfig robot)
    {
        /// <summary>An older set of moves that all robots shared.</summary>
        public void LoadActionAnimations()
        {
            string folder = Globals.m_animationType switch { 1 => "unique", 2 => "unique1", _ => "action" };
            foreach (string name in RobotConfig.NamesIn("config/animation/actions.txt"))
            {
                robot.Add($"robots/animation/{folder}/robot@{name}", name, robot.SpeedOf(name));
                robot.Add($"robots/animation/reaction/robot@{name}reaction", name + "reaction", robot.SpeedOf(name + "reaction"));
            }
        }
    }

    sealed class Buffer
    {
        public readonly Dictionary<AnimationController, (eCharacterState State, double At)> States = [];
    }
}
