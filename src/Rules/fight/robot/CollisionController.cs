using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <summary>Takes the rival's blows and chooses how its robot reacts.</summary>
public sealed class CollisionController : Component
{
    const float CounterSeconds = 0.5f;

    public AnimationController? myAnimController;
    public AnimationController? opponentAnimController;
    public Node? opponent;

    public void Tag_Setup(AnimationController own, AnimationController rival) => Tag_Assign(own, rival);

    public void Tag_Assign(AnimationController own, AnimationController rival) =>
        (myAnimController, opponentAnimController, opponent) = (own, rival, rival.Node);

    /// <summary>True when the blow landed, also if the robot could not be moved by it.</summary>
    public bool CollisionDetection()
    {
        eCharacterState reaction = GetReactionState();
        if (reaction == None)
            return false;

        myAnimController!.BlowTaken.Take(reaction, AnimationController.Blend);
        return true;
    }

    public eCharacterState GetReactionState()
    {
        AnimationController attacker = opponentAnimController!;
        switch (myAnimController!.state)
        {
            case var state when state.IsTagging():
                return None;
            case UpperBlock or UpperBlockReaction:
                return attacker.GetOpponenetBlockReactionState(attacker.state);
            case CounterBlock:
                eCharacterState countered = attacker.GetOpponenetCounterBlockReactionState(attacker.state);
                SwipeInputBuffer.Instance.ClearAndBlockAllInputs(CounterSeconds);
                return countered;
            default:
                return attacker.GetOpponenetReactionState(attacker.state);
        }
    }
}
