namespace Clankdown.Tools;

/// <summary>What one of the two in the ring is told to do: "HP2", or the rival "!SP1"; "weak": the next blow ends it.</summary>
readonly record struct Order(bool IsRivals, eCharacterState? Move)
{
    const string Weak = "weak";

    static readonly string[] Words = [.. Enum.GetNames<eCharacterState>(), Weak];

    public bool IsSpecial => Move is eCharacterState.SP1 or eCharacterState.SP2 or eCharacterState.SP3;

    public bool IsFollowed => Robot.state == Move;

    public AnimationController Robot
    {
        get
        {
            TagTeamController teams = TagTeamController.Instance_TagteamController!;
            return (IsRivals ? teams.GetCurrentOpponent() : teams.GetCurrentPlayer()).m_acRobot;
        }
    }

    public static Order Read(string text)
    {
        string word = Arguments.OneOf(Words, text.TrimStart('!'));
        return new(text.StartsWith('!'), word == Weak ? null : Enum.Parse<eCharacterState>(word));
    }

    public void Give()
    {
        if (Move is not { } move)
        {
            Robot.m_objHealthSystem!.CurrentHealth = 1;
        }
        else if (IsSpecial)
        {
            Robot.specialMeter!.FillToMax();
            Robot.PerformSpecialMove(move);
        }
        else
        {
            Robot.SetState(move, 0.05f);
        }
    }
}
