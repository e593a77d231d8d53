/*
 * Puts the messages of findings into English by regular expressions; `ContentCheck.FindAll` passes
 * each finding through `Translate`. Messages that match nothing stay as they are.
 */
using System.Text.RegularExpressions;

namespace Quarnel;

/// <summary>Tables complain in Korean, wherever they are read. Whoever runs the check gets it in English.</summary>
internal static class EnglishFaults
{
    private static readonly (Regex Korean, string English)[] Texts =
    [
        (new(@"기존 행의 열 수\((\d+)\)보다 열이 적습니다\."), "the row has fewer cells than the $1 of the others"),
        (new(@"기존 행의 열 수\((\d+)\)보다 열이 많습니다\."), "the row has more cells than the $1 of the others"),
        (new("닫히는 쌍따옴표.*없습니다\\."), "a quotation mark is never closed"),
        (new(@"(\d+)번째 컬럼 헤더가 없습니다\."), "column $1 has no name"),
        (new(@"\[Table\.(\w+)\] 테이블에서 \[(\w+)\] 컬럼을 찾을 수 없습니다\."), "$1 has no column $2"),
        (new("KoreanStats.*일치하지 않습니다\\."), "KoreanStats, EnglishStats and JapaneseStats differ in length"),
        (new("CalcUpgradeValue Error 수치값의 개수가 다릅니다"), "values, their growth and its kinds differ in number"),
        (new("DefenseWorlds 테이블에 GroupId (\\d+)가 존재하지 않습니다\\."), "DefenseWorlds has no group $1"),
    ];

    /// <summary>
    /// Each pattern is applied to the result of the one before and replaces only the part it
    /// matches. $1 and $2 carry captured numbers and names over: with 12 captured, the text reads
    /// "fewer cells than the 12 of the others".
    /// </summary>
    public static Finding Translate(Finding finding) =>
        finding with { Message = Texts.Aggregate(finding.Message, static (message, text) => text.Korean.Replace(message, text.English)) };
}
