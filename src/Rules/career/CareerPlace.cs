namespace Clankdown.Rules;

/// <summary>A fight of the career: its works, its ladder there, and its number on the ladder. All three are counted from 0. Where a ladder is meant, the fight does not matter.</summary>
public readonly record struct CareerPlace(int Works, int Ladder, int Fight = 0) : IComparable<CareerPlace>
{
    // what the tables say about it; empty if they lack it
    public StructTierInfo WorksInfo => Career.AllWorks.ElementAtOrDefault(Works) ?? Missing<StructTierInfo>("works");
    public StructLadderInfo LadderInfo => WorksInfo.m_ListCurrentladderInfo.ElementAtOrDefault(Ladder) ?? Missing<StructLadderInfo>("ladder");
    public StructFightInfo FightInfo => LadderInfo.m_ListFightInfo.ElementAtOrDefault(Fight) ?? Missing<StructFightInfo>("fight");

    /// <summary>The same ladder, at its first fight.</summary>
    public CareerPlace LadderStart => this with { Fight = 0 };

    /// <summary>Whether the ladder is the last one of its works, which ends with the foreman.</summary>
    public bool IsOnLastLadder => Ladder == WorksInfo.m_iNoOfLadders - 1;

    public bool EndsLadder => Fight == LadderInfo.m_iNoOfFights - 1;

    /// <summary>Whether it is the fight against the foreman.</summary>
    public bool EndsWorks => EndsLadder && IsOnLastLadder;

    public bool EndsCareer => EndsWorks && Works == Career.WorksCount - 1;

    /// <summary>The fight that follows. Behind the last one, the last works starts again.</summary>
    public CareerPlace Next =>
        !EndsLadder ? this with { Fight = Fight + 1 }
        : !IsOnLastLadder ? new(Works, Ladder + 1)
        : new(Math.Min(Works + 1, Career.WorksCount - 1), 0);

    public int CompareTo(CareerPlace other) => (Works, Ladder, Fight).CompareTo((other.Works, other.Ladder, other.Fight));

    public static bool operator <(CareerPlace one, CareerPlace other) => one.CompareTo(other) < 0;
    public static bool operator >(CareerPlace one, CareerPlace other) => one.CompareTo(other) > 0;
    public static bool operator <=(CareerPlace one, CareerPlace other) => one.CompareTo(other) <= 0;
    public static bool operator >=(CareerPlace one, CareerPlace other) => one.CompareTo(other) >= 0;

    /// <summary>As the statistics write it: "T0C1F2".</summary>
    public override string ToString() => $"T{Works}C{Ladder}F{Fight}";

    T Missing<T>(string what) where T : new()
    {
        Log.Error($"The career has no {what} {this}");
        return new T();
    }
}
