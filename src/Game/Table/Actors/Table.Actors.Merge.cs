/*
 * Merges the rows of Troops, Monsters, Objects and RCR into the shared collections of Actors. For
 * each row a static InitActor builds the actor and overrides some columns; Add then refuses a
 * repeated id, lets the instance InitActor derive further values, validates and stores. Those
 * values come from Config, so the settings must be ready before Initialize runs.
 */
using System.Globalization;

namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class Actors
    {
        // Last of all: it reads the merged settings.
        [TableInitializer(Priority = int.MaxValue)]
        private static TableLog Initialize()
        {
            // Emptied in place, because Items and ItemMap wrap these very objects. Without this a
            // second run would meet the old ids and refuse the new rows.
            _items.Clear();
            _itemMap.Clear();
            _itemToActorTableType.Clear();
            // Gives each source its list up front, so a table without rows yields an empty list
            // from GetActor and no exception.
            for (var type = ActorTableType.Troops; type < ActorTableType.End; type++)
                _itemToActorTableType.Add(type, []);

            // The order decides who keeps an id: a monster numbered like a troop is refused, since
            // the troop is already in the map.
            foreach (var row in Troops.Items)
                Add(ActorTableType.Troops, InitActor(row), row);
            foreach (var row in Monsters.Items)
                Add(ActorTableType.Monster, InitActor(row), row);
            foreach (var row in Objects.Items)
                Add(ActorTableType.Object, InitActor(row), row);
            foreach (var row in RCR.Items)
                Add(ActorTableType.RCR, InitActor(row), row);
            return new TableLog();
        }

        private static void Add(ActorTableType source, Actors actor, object row)
        {
            if (_itemMap.ContainsKey(actor.Id))
            {
                var kind = source == ActorTableType.Object ? "Objects" : "Units";
                Log.Error($"Actor ID is duplicated. {kind} : {actor.Id}");
                return;
            }

            try
            {
                actor.InitActor();
            }
            catch (Exception failure)
            {
                // The row travels with the exception, and the bare throw keeps the stack trace.
                // Nothing of this actor is stored yet.
                failure.Data[TableMerge.FailedRow] = row;
                throw;
            }
            // Validate only logs, so an actor with two class tags is stored all the same.
            actor.Validate();
            _items.Add(actor);
            _itemMap.Add(actor.Id, actor);
            _itemToActorTableType[source].Add(actor);
        }

        // Columns have the same names everywhere; here stands what a source lacks or means otherwise.
        private static Actors InitActor(Troops row) => new(row.Record) { Type = ActorType.Unit, CyberWareUnlockOrder = [] };

        private static Actors InitActor(Monsters row) => new(row.Record) { Type = ActorType.Unit, DefaultWeaponId = Weapon.None };

        private static Actors InitActor(Objects row) => new(row.Record)
        {
            Type = ActorType.Object,
            Layer = Layer.Ground,
            DefaultWeaponId = Weapon.None,
        };

        /// <summary>
        /// The object initializer runs after the constructor has read the record, so these values
        /// win over the columns. Size must be set before the instance InitActor, which then asks
        /// for EffectSize_XL.
        /// </summary>
        private static Actors InitActor(RCR row) => new(row.Record)
        {
            Type = row.Id == ActorDataId.Rcr ? ActorType.RCR : ActorType.MiningMachine,
            Layer = Layer.Ground,
            Mass = 1000f,
            Size = Size.XL,
            DefaultWeaponId = Weapon.None,
        };

        private void InitActor()
        {
            // A cast would mislead here: ActorTag.Sniper is 4, which is Tanker in TroopType. The
            // last matching tag wins; without one the property stays null.
            foreach (var tag in Tags)
            {
                if (Enum.TryParse<TroopType>(tag.ToString(), out var troopType))
                    TroopType = troopType;
                if (Enum.TryParse<DangerLevel>(tag.ToString(), out var dangerLevel))
                    DangerLevel = dangerLevel;
            }

            EffectSize = Config.GetFloatData("EffectSize_" + Size);
            HoldingChance = Config.GetFloatData("HoldingChance_" + Size);
            AdvancedStatPair = GradeStatParser(AdvancedStat);
            SuperiorStatPair = GradeStatParser(SuperiorStat);
            HPUpgradeValueSet = new UpgradeValueSet(HP, HpUpgradeValue);
            ATKDamageUpgradeValueSet = new UpgradeValueSet(ATKDamage, DamageUpgradeValue);
            EffectValueUpgradeValueSetList = UpgradeValueSet.Pair(EffectValues, UpgradeValues);
        }

        private void Validate()
        {
            if (Tags.Count(tag => Enum.IsDefined(typeof(TroopType), tag.ToString())) > 1)
                Log.Error($"UnitClassType is duplicated. {Id}");
        }

        /// <summary>Reads "ATKDamage,10".</summary>
        private (ActorStatType Stat, float Value) GradeStatParser(string str)
        {
            // A blank cell means no stat and is not logged; a malformed one gives the same pair,
            // but with an error.
            if (string.IsNullOrWhiteSpace(str))
                return (ActorStatType.None, 0f);

            var pieces = str.Split(',');
            // The invariant culture reads "1.5" alike under any regional setting. "ATKDamage,1,5"
            // splits into three pieces and is refused.
            if (pieces.Length == 2
                && Enum.TryParse<ActorStatType>(pieces[0], out var stat)
                && float.TryParse(pieces[1], NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
            {
                return (stat, value);
            }

            Log.Error($"Invalid GradeStat. {Id}");
            return (ActorStatType.None, 0f);
        }
    }
}
