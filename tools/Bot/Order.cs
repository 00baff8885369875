namespace Clankdown.Bot;

/// <summary>A scripted move for one of the robots in the ring: "HP2"; with "!" for the rival: "!SP1". "weak": the next blow knocks the robot out.</summary>
public readonly record struct Order(bool IsRivals, eCharacterState? Move)
{
    const string Weak = "weak";

    public bool IsSpecial => Move?.IsSpecial() == true;

    public bool IsFollowed => Robot.state == Move;

    /// <summary>A special has to wait until the robot is ready. Blows are always possible.</summary>
    public bool IsAllowed => !IsSpecial || Teams.IsRunning && Robot.bIsReadyToAct && !Teams.QuickTime.IsActive;

    public AnimationController Robot => (IsRivals ? Teams.Opponents : Teams.Players).Fighter;

    static TagTeamController Teams => Fights.Running ?? throw new InvalidOperationException("Nobody is in the ring.");

    public static Order Read(string text)
    {
        string word = text.TrimStart('!');
        bool isRivals = text.StartsWith('!');
        if (word.Equals(Weak, StringComparison.OrdinalIgnoreCase))
            return new(isRivals, null);
        if (!Enum.TryParse(word, ignoreCase: true, out eCharacterState move))
            throw new FormatException($"there is no '{word}', only {string.Join(", ", Enum.GetNames<eCharacterState>())}, {Weak}");
        return new(isRivals, move);
    }

    /// <summary>Removes the rivals' AI, so that they do not even guard, and keeps them from tagging.</summary>
    public static void StandStill()
    {
        foreach (AnimationController robot in Teams.Opponents.Robots)
            robot.m_objAIComponent = null;
        new Order(IsRivals: true, eCharacterState.Stance).Give();       // lowers a guard that was raised at the bell
    }

    public void Give()
    {
        if (Move is not { } move)
        {
            Robot.m_objHealthSystem.CurrentHealth = 1;
        }
        else if (IsSpecial)
        {
            Robot.specialMeter.FillToMax();
            Robot.Special.Try(move);
        }
        else
        {
            Robot.SetState(move, 0.05f);
        }
    }
}
