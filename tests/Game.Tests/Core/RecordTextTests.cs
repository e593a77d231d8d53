/*
 * Checks how a record turns into text and back through SerializeHelper. One test compares the
 * exact text and the values read from it, another feeds in incomplete texts. The nested Record
 * mixes fields, properties and a private list, so their different rules show up together.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using UserData;

namespace Quarnel.Game.Tests.Core;

public class RecordTextTests
{
    [Fact]
    public void ARecordComesBackAsItWas()
    {
        var saved = new Record { Names = ["a", null], Value = GradeType.Advanced, Odds = float.NaN, ByGrade = { [GradeType.Common] = 2 } };

        var text = SerializeHelper.ToJson(saved);
        var read = SerializeHelper.FromJson<Record>(text)!;

        // An enum held as an object is written as its number and comes back as one, while a
        // dictionary key goes by its name. Derived can't be set and is left out.
        Assert.Equal("""{"Names":["a",null],"Value":1,"Grade":0,"Odds":"NaN","ByGrade":{"Common":2},"_counts":[7]}""", text);
        Assert.Equal(["a", null], read.Names);
        Assert.Equal(1, read.Value); // a plain number again
    }

    [Fact]
    public void EveryRecordCanBeWrittenBlank() => RecordRehearsal.Run(); // or the early compiler stops there, and battles stall

    [Theory]
    [InlineData("""{"_counts":[]}""")]
    [InlineData("""{"_counts":[],"Names":null,"Odds":null,"Grade":2,"Derived":5,"Unknown":[{}]}""")]
    public void WhatATextLacksKeepsItsFirstValue(string text)
    {
        var read = SerializeHelper.FromJson<Record>(text)!;

        Assert.Equal((0, 0.5f, GradeType.Common), (read.Names.Count, read.Odds, read.Grade));
        // JsonRequired asks for the name in the text: _counts has a first value, yet an empty
        // object is refused.
        Assert.Throws<JsonException>(() => SerializeHelper.FromJson<Record>("{}"));
    }

    private sealed class Record
    {
        public float Odds = 0.5f;
        public Dictionary<GradeType, int> ByGrade = [];

        [JsonInclude]
        [JsonRequired]
        private List<int> _counts = [7];

        public List<string?> Names { get; set; } = [];

        public object? Value { get; set; }

        [JsonInclude]
        public GradeType Grade { get; private set; } = GradeType.Common;

        public int Derived => _counts.Count;
    }
}
