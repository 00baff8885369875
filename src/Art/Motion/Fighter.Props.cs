using System.Numerics;

namespace Clankdown.Art;

/// <summary>Weapons that hang on the back in ordinary moves and lie in the hands where the clip says "draw".</summary>
public sealed partial class Fighter
{
    const float DrawFrames = 3;

    /// <summary>0: on the back, 1: in the hands.</summary>
    float Drawn => Math.Clamp(MathF.Min(Frame - Movement.Draw.From, Movement.Draw.To - Frame) / DrawFrames, 0, 1);

    /// <summary>The things of its special that stand in the ring now.</summary>
    public IEnumerable<Prop> Things => Movement.Props.Count == 0 ? [] : Robot.Props.Where(prop => prop.Parent == Prop.Ring && Movement.Props.TryGetValue(prop.Name, out Course? way) && way.Runs(Frame));

    void PlaceProps()
    {
        foreach (Prop prop in Robot.Props)
        {
            if (prop.Parent == Prop.Ring)
            {
                _bone[prop.Bone] = InRing(prop);
                continue;
            }
            float size = prop.Drawn ? Drawn : 1 - Drawn;
            _bone[prop.Bone] = Matrix4x4.CreateScale(MathF.Max(size, 0.001f)) * _bone[prop.Parent];
        }
    }

    /// <summary>From the wrist to whatever a punch lands with.</summary>
    float Knuckles(int side) => Robot.Fist[side] + (Robot.Armed[side] - Robot.Fist[side]) * Drawn;
}
