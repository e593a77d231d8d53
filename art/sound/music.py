"""All music, by the names of the table Sounds."""
import battle_music
import lobby_music

PIECES = lobby_music.PIECES | battle_music.PIECES
