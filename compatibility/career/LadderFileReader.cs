/*
 * Turns the lines of a ladder file into ladder objects in one pass. Read hands each marker to
 * Mark, which opens or closes a ladder or fight, and each other line to ReadMarked, which reads it
 * by the marker before it. The ladder and fight in progress are kept in fields, so the order of
 * lines decides where a value goes. A ladder joins the result at its #Ladder_End, a fight joins
 * its ladder when it has the announced number of rivals. Use a new reader for each file, since the
 * list is not emptied.
 */
namespace Clankdown.Compatibility;

/// <summary>Parses a tier's ladders: a marker says what the next line is, and a fight is complete with its last rival.</summary>
public sealed class LadderFileReader(GameTable file)
{
    const string End = "#EOF";

    static readonly string[] Markers = ["#Ladder_Start", "#Fight", "#Opponent", "#Ladder_End"];

    readonly List<StructLadderInfo> _ladders = [];
    StructLadderInfo? _ladder;
    StructFightInfo? _fight;
    TableRow? _fightRow;
    /// <summary>
    /// The number that the fight's row announces, not the number read so far.
    /// </summary>
    int _rivals;
    string? _marker;

    public List<StructLadderInfo> Read()
    {
        for (int i = 0; i < file.Lines.Length; i++)
        {
            string line = file.Lines[i].Trim();
            if (line == End)
                break;

            // A line with # but no known marker is passed over, and the marker before it stays in
            // force.
            if (!line.StartsWith('#'))
                ReadMarked(i);
            else if (Array.Find(Markers, marker => line.Contains(marker, StringComparison.Ordinal)) is { } marker)
                Mark(marker);
        }
        return _ladders;
    }

    void Mark(string marker)
    {
        _marker = marker;
        // Has to come before _fight is replaced below, as it checks the fight that ends here.
        if (marker is "#Fight" or "#Ladder_End")
            EndFight();

        if (marker == "#Ladder_Start")
            _ladder = new StructLadderInfo();
        else if (marker == "#Fight")
            _fight = new StructFightInfo();
        else if (marker == "#Ladder_End" && _ladder != null)
            _ladders.Add(_ladder);
    }

    /// <summary>A fight that lacks rivals would never come up: the designer has to know.</summary>
    void EndFight()
    {
        if (_fight is { } fight && fight.m_iNoOfOpponents < _rivals)
            _fightRow?.Fail("number of opponents", $"is {_rivals}, but only {fight.m_iNoOfOpponents} follow: the fight is left out");
        _fight = null;
    }

    void ReadMarked(int line)
    {
        if (_marker == "#Ladder_Start" && _ladder != null)
            ReadHeader(_ladder, line);
        else if (_marker == "#Fight" && _fight != null)
            ReadFight(_fight, file.Line(line));
        else if (_marker == "#Opponent" && _fight != null)
            ReadOpponent(_fight, file.Line(line));
        // A marker holds for one line, so the rest of a header, which ReadHeader has already read
        // ahead, passes through here without effect.
        _marker = null;
    }

    void ReadHeader(StructLadderInfo ladder, int line)
    {
        if (file.Line(line).Enum(0, "ladder", out eLadders number))
            ladder.m_iLadderNumber = number;
        file.Line(line + 2).Int(0, "energy cost", out ladder.m_iEnergyCost);
        file.Line(line + 4).Int(0, "bonus coins", out ladder.m_iBonousCoins);
        file.Line(line + 5).Enum(0, "arena", out ladder.m_eArena);
        for (int i = 6; i <= 8; i++)
            TakeModifier(ladder, CareerRows.Modifier(file.Line(line + i)));
    }

    static void TakeModifier(StructLadderInfo ladder, GameModifier modifier)
    {
        if (modifier.Rule is { } rule)
            ladder.Rules[rule] = modifier.param;
        else if (modifier.gameModifier == eGameModifiers.OPPONENT_TEAM_DIFFICULTY)
            ladder.Mind = (eTiers)(int)modifier.param;
    }

    void ReadFight(StructFightInfo fight, TableRow row)
    {
        _fightRow = row;
        if (row.Enum(0, "fight", out eFightNumber number))
            fight.m_efightNumber = number;
        row.Int(1, "number of opponents", out _rivals);
        row.Int(2, "experience", out fight.m_iMaxXPGainInFight);
        row.Int(3, "coins", out fight.m_iCoinsGain);
    }

    void ReadOpponent(StructFightInfo fight, TableRow row)
    {
        if (CareerRows.Rival(row, 0) is not { } rival)
            return;

        fight.Rivals.Add(rival);
        if (fight.m_iNoOfOpponents == _rivals)
            _ladder?.m_ListFightInfo.Add(fight);
    }
}
