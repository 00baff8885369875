namespace Clankdown.Compatibility.Files;

/// <summary>A field's number; 0 if there is none.</summary>
static class RowNumbers
{
    extension(Row row)
    {
        public int Whole(string field) => row.Int(field, out int number) ? number : 0;
        public float Number(string field) => row.Float(field, out float number) ? number : 0;
    }
}
