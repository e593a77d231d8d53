namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The numbers that a screen shows for a technology.</summary>
    public interface ITechnologyViewValues
    {
        /// <returns>null for a technology without numbers</returns>
        IReadOnlyList<float>? GetFloatValues(int count);
    }

    /// <summary>The value of a technology. Its numbers grow with every time it was learned.</summary>
    public abstract class TechnologyValueParser<TValue>(string text) : StringParser<TValue>(text), ITechnologyViewValues
    {
        public abstract TValue GetValue(int count);

        public virtual IReadOnlyList<float>? GetFloatValues(int count) => null;
    }

    /// <summary>Being learned is all that counts.</summary>
    public sealed class NoneParser(string text) : TechnologyValueParser<bool>(text)
    {
        public override bool GetValue(int count) => true;

        protected override bool Parse(string text) => true;
    }

    /// <summary>A number: "2.5".</summary>
    public sealed class EffectValueParser(string text) : TechnologyValueParser<float>(text)
    {
        public override float GetValue(int count) => Value * count;

        public override IReadOnlyList<float> GetFloatValues(int count) => [GetValue(count)];

        protected override float Parse(string text) => Utility.FloatParse(text);
    }

    /// <summary>A stat for all troops of a class: "Tanker,BLKChance,5".</summary>
    public sealed class TroopStatUpParser(string text)
        : TechnologyValueParser<(TroopType TroopType, ExternalStatType StatType, float Value)>(text)
    {
        public override (TroopType TroopType, ExternalStatType StatType, float Value) GetValue(int count) =>
            Value with { Value = Value.Value * count };

        public override IReadOnlyList<float> GetFloatValues(int count) => [GetValue(count).Value];

        protected override (TroopType TroopType, ExternalStatType StatType, float Value) Parse(string text)
        {
            var pieces = text.Split(',');
            return (Enum.Parse<TroopType>(pieces[0]), Enum.Parse<ExternalStatType>(pieces[1]), Utility.FloatParse(pieces[2]));
        }
    }

    /// <summary>A squad module that may be offered from then on.</summary>
    public sealed class SquadModuleUnlockParser(string text) : TechnologyValueParser<SquadModuleType>(text)
    {
        public override SquadModuleType GetValue(int count) => Value;

        protected override SquadModuleType Parse(string text) => Enum.Parse<SquadModuleType>(text);
    }

    /// <summary>More weight for a grade when squad modules are rolled: "Superior,2".</summary>
    public sealed class SquadModuleChanceUpParser(string text) : TechnologyValueParser<(GradeType Grade, float Chance)>(text)
    {
        public override (GradeType Grade, float Chance) GetValue(int count) => Value with { Chance = Value.Chance * count };

        public override IReadOnlyList<float> GetFloatValues(int count) => [GetValue(count).Chance];

        protected override (GradeType Grade, float Chance) Parse(string text)
        {
            var pieces = text.Split(',');
            return (Enum.Parse<GradeType>(pieces[0]), Utility.FloatParse(pieces[1]));
        }
    }
}
