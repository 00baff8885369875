using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Reads a line that places a part of the body: the value of one channel of a <see cref="Posture"/>.</summary>
static class BodyPart
{
    const float MostTurned = 90, MostBent = 45;         // degrees that the head, and each bone of the spine, can turn
    const float LongestReach = 2;                       // in arms

    // BONE x y z
    // root side up forward [lie [height [share]]]
    // foot L|R side forward toe-out lift heel-up [drag]
    // hand L|R side up forward elbow [body] [aim] [floor]
    public static (string Name, int Channel, float[] Value) Read(Line line)
    {
        int names = line.Verb is "foot" or "hand" or "L" or "R" ? 1 : 0;
        string name = names > 0 ? $"{line.Verb} {line.Word(0)}" : line.Verb;
        int channel = name switch
        {
            "root" => Posture.HipChannel,
            "foot L" => Posture.FootChannel,
            "foot R" => Posture.FootChannel + 1,
            "hand L" => Posture.HandChannel,
            "hand R" => Posture.HandChannel + 1,
            _ => Rig.Find(name),
        };
        var (count, most) = line.Verb switch
        {
            "foot" => (5, float.MaxValue),
            "hand" => (4, LongestReach),
            "Neck" or "Head" => (3, MostTurned),
            "Spine" or "Spine1" or "Spine2" => (3, MostBent),
            _ => (3, float.MaxValue),
        };
        float[] value = new float[Posture.Width];
        for (int i = 0; i < count; i++)
            value[i] = Numeral.Read(name, line.Word(names + i), most);
        if (line.Verb == "root" && line.Has("lie"))
        {
            ref HipGoal hips = ref Posture.As<HipGoal>(value);
            hips.LieHeight = line.Length("lie") > 0 ? line.Number(0, "lie") : 0;
            hips.Lie = line.Length("lie") > 1 ? line.Number(1, "lie") : 1;
        }
        else if (line.Verb == "foot")
            Posture.As<FootGoal>(value).Drag = Switch("drag");
        else if (line.Verb == "hand")
        {
            ref HandGoal hand = ref Posture.As<HandGoal>(value);
            (hand.WithChest, hand.Aimed, hand.OnFloor) = (Switch("body"), Switch("aim"), Switch("floor"));
            hand.Reach = new Vector3(hand.Side, hand.Up, hand.Forward).Length();
        }
        return (name, channel, value);

        float Switch(string option) => line.Has(option) ? 1 : 0;
    }
}
