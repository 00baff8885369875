/*
 * Helpers called on Utility, Globals and Clock for preferences, parsing, node trees, tweens,
 * geometry and saved times. Preference calls go straight to Prefs, with flags turned into 1 or 0.
 * The parsers written out here use the invariant culture, so a point is the decimal sign on every
 * device; some throw on bad text while ConvertToFloat falls back to 0, so choose by what a bad
 * value should do. GetScreenBounds builds on GetBoundingBoxCorners, and GetSavedTicks reads what
 * SaveTicks wrote under the same key.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older helpers for preferences, texts, nodes and time.</summary>
public static class UtilityNames
{
    extension(Utility)
    {
        public static bool HasKey(string key) => Prefs.Has(key);
        public static void DeleteKey(string key) => Prefs.Delete(key);
        public static void DeleteAllKeys() => Prefs.DeleteAll();
        /// <summary>Does nothing: a preference has been written when it is set.</summary>
        public static void SavePlayerPrefs() { }
        public static void SetStringPlayerPrefs(string key, string value) => Prefs.Set(key, value);
        public static string GetStringPlayerPrefs(string key, string defaultValue = "") => Prefs.GetText(key, defaultValue);
        public static void SetIntPlayerPrefs(string key, int value) => Prefs.Set(key, value);
        public static int GetIntPlayerPrefs(string key, int defaultValue = 0) => Prefs.GetInt(key, defaultValue);
        public static void SetFloatPlayerPrefs(string key, float value) => Prefs.Set(key, value);
        public static float GetFloatPlayerPrefs(string key, float defaultValue = 0) => Prefs.GetFloat(key, defaultValue);
        public static void SetBoolPlayerPrefs(string key, bool value) => Prefs.Set(key, value ? 1 : 0);
        // A stored 1 is true and any other number is false, so a stored 2 reads as false. The
        // default takes the same way through 1 or 0.
        public static bool GetBoolPlayerPrefs(string key, bool defaultValue = false) => Prefs.GetInt(key, defaultValue ? 1 : 0) == 1;
        public static string GetStringFromBool(bool flag) => flag ? "YES" : "NO";
        public static bool GetBoolFromString(string text) => text == "YES";
        public static string GetAPKVersion() => typeof(Utility).Assembly.GetName().Version!.ToString(3);
        // One bit for each character, the first at index 0, and everything but 1 counts as false:
        // "1011" sets bits 0, 2 and 3.
        public static BitArray StringToBitArray(string text) => new([.. text.Select(sign => sign == '1')]);
        public static byte[] StringToByteArray(string text) => Convert.FromBase64String(text);

        /// <summary>The decoded bytes, made as long as asked.</summary>
        public static byte[] Obscured_StringToByteArray(string text, int length = 0)
        {
            byte[] bytes = Utility.StringToByteArray(text);
            // A greater length adds zero bytes at the end and a smaller one cuts bytes off; 0 or
            // less keeps the decoded length. Twelve bytes asked to be 16 get four zeros.
            if (length > 0)
                Array.Resize(ref bytes, length);
            return bytes;
        }

        // Null counts as 0, but empty text or letters throw a FormatException.
        public static int GetIntFromString(string? text) => text == null ? 0 : int.Parse(text, CultureInfo.InvariantCulture);
        public static float GetFloatFromString(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

        public static float ConvertToFloat(string? text)
        {
            // Null and empty text fail here too and end as 0 with a warning. Thousands separators
            // aren't allowed, so "1,500" also gives 0.
            if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value))
                return value;

            Log.Warning($"Value integer/float. Error:\"{text}\" is not a number");
            return 0;
        }

        /// <summary>"255,204,0;…": the part before the semicolon, as red, green and blue bytes.</summary>
        public static Vector4 GetColorFromString(string text)
        {
            // Needs at least three numbers before the semicolon. "255,204,0;" gives 1, 0.8, 0 and
            // full opacity.
            string[] parts = text.Split(';')[0].Split(',');
            return new Vector4(Share(parts[0]), Share(parts[1]), Share(parts[2]), 1);

            // byte.Parse throws outside 0 to 255, so a share stays between 0 and 1.
            static float Share(string part) => byte.Parse(part, CultureInfo.InvariantCulture) / 255f;
        }

        /// <summary>The first node of exactly this name: the parent itself, then depth first.</summary>
        public static Node? FindTransform(Node? parent, string name) => parent == null ? null : Utility.FindTransformRec(parent, name);
        public static Node? FindTransformRec(Node node, string name) => node.Search(name);
        /// <summary>"Root/Child/Node", from the root on.</summary>
        public static string GetCompleteBoneNameInHierarchy(Node root, Node node) =>
            node == root || node.Parent == null ? node.Name : $"{Utility.GetCompleteBoneNameInHierarchy(root, node.Parent)}/{node.Name}";

        public static void ResetTweenToBeginning(Node? parent, bool enable)
        {
            Entrances.Play(parent);
            // Set after Play, so that enable has the last word on whether the tweens run.
            Utility.TweenSetEnable(parent, enable);
        }

        /// <summary>Lets all that fades, grows or moves below a node go on, or stops it.</summary>
        public static void TweenSetEnable(Node? parent, bool enable)
        {
            foreach (Tween tween in Entrances.Of(parent))
                tween.Enabled = enable;
        }

        /// <summary>Turns a point about another on the ground.</summary>
        public static Vector3 RotateZ(Vector3 point, Vector3 centre, float angle)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            float x = point.X - centre.X, z = point.Z - centre.Z;
            // Height is kept and the angle is in radians. A quarter turn (π/2) about the origin
            // takes (1, 5, 0) to (0, 5, -1).
            return new Vector3(centre.X + cos * x + sin * z, point.Y, centre.Z + cos * z - sin * x);
        }

        public static void RotateZ(ref Vector3 point, Vector3 centre, float angle) => point = Utility.RotateZ(point, centre, angle);

        /// <summary>The rectangle of the screen that a body covers.</summary>
        public static void GetScreenBounds(Camera camera, MeshFilter body, out Vector2 minimum, out Vector2 maximum)
        {
            Vector3[] corners = new Vector3[8];
            Utility.GetBoundingBoxCorners(body.Least, body.Most, corners);
            (minimum, maximum) = (new(1e30f), new(-1e30f));
            // All eight corners count, because once the body is turned any of them can be the
            // outermost on the screen. The starting limits lie so far out that the first corner
            // replaces them.
            foreach (Vector3 corner in corners)
            {
                Vector3 seen = camera.ToScreen(Vector3.Transform(corner, body.Node.Matrix));
                (minimum, maximum) = (Vector2.Min(minimum, new(seen.X, seen.Y)), Vector2.Max(maximum, new(seen.X, seen.Y)));
            }
        }

        /// <summary>Near side first. From the top of that the far side goes round its edge.</summary>
        public static void GetBoundingBoxCorners(Vector3 minimum, Vector3 maximum, Vector3[] corners)
        {
            (corners[0], corners[1]) = (minimum, minimum with { X = maximum.X });
            (corners[2], corners[3]) = (minimum with { Y = maximum.Y }, maximum with { Z = minimum.Z });
            (corners[4], corners[5]) = (maximum, maximum with { X = minimum.X });
            (corners[6], corners[7]) = (maximum with { Y = minimum.Y }, minimum with { Z = maximum.Z });
        }
    }

    extension(Globals)
    {
        public static int GetOnlyIntegerValues(string text) => Strings.ToInt(Digits(text));
        public static float GetOnlyFloatValues(string text) => Strings.ToFloat(Digits(text));
    }

    extension(Clock)
    {
        // Local time in ticks of 100 nanoseconds, so 10,000,000 are one second.
        public static long GetCurrentTicks() => Clock.Wall.GetLocalNow().Ticks;
        // Stored as text because a tick count is far above what an int can hold. The suffix must
        // match the one in GetSavedTicks: key "daily" is stored as "dailyticks".
        public static void SaveTicks(string key) => Prefs.Set($"{key}ticks", Clock.GetCurrentTicks().ToString(CultureInfo.InvariantCulture));
        /// <summary>0 when there is none.</summary>
        public static long GetSavedTicks(string key) => Util.ConvertStringToLong(Prefs.GetText($"{key}ticks"), 0);
    }

    /// <summary>
    /// Joins the digits 0 to 9 whatever stands between them: "a12b3" becomes "123".
    /// </summary>
    static string Digits(string text) => string.Concat(text.Where(char.IsAsciiDigit));
}
