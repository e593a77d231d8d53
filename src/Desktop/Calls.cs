/*
 * Walks the raw IL of a method, instruction by instruction, and yields each method or constructor
 * that a method operand names. Operands, built once by reflection, tells what follows each opcode,
 * so that the walk can step over it.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Quarnel.Desktop;

/// <summary>Reads from a method's code which others it names.</summary>
internal static class Calls
{
    private const byte TwoBytes = 0xFE;

    private static readonly Dictionary<short, OperandType> Operands = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value, static code => code.OperandType);

    public static IEnumerable<MethodBase> Of(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // Tokens inside generic code resolve only with the type's and the method's own arguments.
        var (ofType, ofMethod) = (method.DeclaringType!.GenericTypeArguments, method.IsGenericMethod ? method.GetGenericArguments() : null);
        for (var at = 0; at < code.Length;)
        {
            // Two-byte opcodes are keyed by a negative short, hence the cast.
            var operand = Operands[code[at] == TwoBytes ? (short)((TwoBytes << 8) | code[++at]) : code[at]];
            at++;
            if (operand == OperandType.InlineMethod)
                yield return method.Module.ResolveMethod(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
            // A wrong size would make operand bytes read as opcodes. A switch holds a count, then
            // that many targets: three take 4 + 12 = 16 bytes.
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + (4 * BitConverter.ToInt32(code, at)),
                _ => 4,
            };
        }
    }
}
